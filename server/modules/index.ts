// One subject a line. A module seeds its part of the world and answers its own paths.
export * as accounts from './accounts';
export * as calls from './calls';
export * as sessions from './sessions';
export * as chat from './chat';
export * as timeClock from './time-clock';
export * as members from './members';
export * as directory from './directory';
export * as feed from './feed';
export * as notices from './notices';
export * as companyNumbers from './company-numbers';
export * as places from './places';
export * as rolePermissions from './role-permissions';
export * as workstations from './workstations';
export * as images from './images';
export * as ownProfile from './own-profile';
export * as workshopRecords from './workshop-records';
export * as ownBusiness from './own-business';
