import { answers } from './courses/answers.ts';
import { catalogue } from './courses/catalogue.ts';
import { enrolment } from './courses/enrol.ts';
import { queue } from './courses/queue.ts';
import { subscriptions } from './courses/subscriptions.ts';
import type { Route } from './frame.ts';

export { seedCourses } from './courses/seeds.ts';

/** Courses and workshops on the member API, from the catalogue to what somebody is subscribed to. */
export const courses: Route[] = [...catalogue, ...queue, ...answers, ...enrolment, ...subscriptions];
