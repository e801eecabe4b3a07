// The one store of the app. The root layout hands it to the screens; nothing else holds it.
import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { featuresSaga } from './featuresSaga';
import { keepRunning } from './keepRunning';
import { patternsAsSets } from './patternsAsSets';
import { rootReducer } from './rootReducer';
import { tellingChanges } from './tellingChanges';

const rootSagaWrapper = keepRunning(featuresSaga);
const workflows = createSagaMiddleware({ effectMiddlewares: [patternsAsSets] });

export const store = createStore(rootReducer, create => tellingChanges(applyMiddleware(workflows)(create)));

workflows.run(rootSagaWrapper);
