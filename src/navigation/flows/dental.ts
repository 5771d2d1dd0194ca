import { nestedStack } from '#/navigation/nestedStack';
import type { dentalStack } from '#/screens/Dental/dentalStack';
import HomeAgendamento from '#/screens/Dental/HomeAgendamento';
import InitialScreens from '#/screens/Dental/InitialScreens';
import OdontologyScreen from '#/screens/Dental/OdontologyScreen';
import OdontoUnits from '#/screens/Dental/OdontoUnits';
import SelectionDataAgendamento from '#/screens/Dental/SelectionDataAgendamento';
import UserSelectionAgendamento from '#/screens/Dental/UserSelectionAgendamento';

/** The dental programme, from the inscription to an evaluation. */
export default nestedStack<typeof dentalStack>({
  odontologyInitial: InitialScreens,
  odontologyHomeAgendamento: HomeAgendamento,
  odontologyUserSelectionAgendamento: UserSelectionAgendamento,
  odontologySelectionDataAgendamento: SelectionDataAgendamento,
  odontology: OdontologyScreen,
  odontologyUnits: OdontoUnits,
});
