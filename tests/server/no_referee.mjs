// A server for which nobody has built the referee.
export default ({battles}) => {
  battles.referees.find = () => undefined;
  return {};
};
