/*
 * Puts the path of the page straight after the base address from the config, with nothing added
 * between them, and leaves showing it to `OutsidePage`.
 */
import { Screen } from '#/components/Screen';
import { config } from '#/config';
import { OutsidePage } from '#/screens/Exams/OutsidePage';
import { strings } from '#/utils/strings';

/** The organisation's page about the dermatological exam. */
export default function ExamMoreInfo() {
  return (
    <Screen fixed title={strings.exameMoreInfo.title}>
      <OutsidePage address={config.BLOB_BASE_URL + strings.links.dermatologicalExamination} />
    </Screen>
  );
}
