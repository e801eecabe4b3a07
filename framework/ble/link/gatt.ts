// Where sensors take requests and give replies. Compared exactly with what the phone reports.
export const BLE_SERVICE_UUID = '4cbd0001-38a0-407a-986e-4fccd5398fb2';
/** The phone writes here, */
export const BLE_CHARACTERISTIC_UUID_TX = '4cbd0004-38a0-407a-986e-4fccd5398fb2';
/** and listens here. */
export const BLE_CHARACTERISTIC_UUID_RX = '4cbd0005-38a0-407a-986e-4fccd5398fb2';
