// Names of the requests to sensors and of their replies. From the first "_" on, a reply has the name of its request.

export const M2D = {
  /** Every request begins so. */
  _type: 'm2d_',
  devInfo: 'm2d_dev_info',
  provCfg: 'm2d_prov_cfg',
  ssidList: 'm2d_ssid_list',
  sensorData: 'm2d_sensor_data',
  time: 'm2d_time',
  profileSet: 'm2d_profile_set',
  profileGet: 'm2d_profile_get',
  reboot: 'm2d_reboot',
} as const;

export const D2M = {
  /** Every reply begins so. */
  _type: 'd2m_',
  devinfo: 'd2m_dev_info',
  provCfg: 'd2m_prov_cfg',
  ssidList: 'd2m_ssid_list',
  sensorData: 'd2m_sensor_data',
  time: 'd2m_time',
  profileSet: 'd2m_profile_set',
  profileGet: 'd2m_profile_get',
  modemOTA: 'd2m_modem_ota',
} as const;
