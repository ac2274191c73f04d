// An empty module: whoever imports it gets an object without exports.
module.exports = {};
