// A server without the referee, as if it hadn't been built.
export default ({battles}) => {
  battles.referees.find = () => undefined;
  return {};
};
