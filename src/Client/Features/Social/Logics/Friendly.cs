using Host;

namespace Qel.Logics;

[Pending("friendly matches")]
public class Friendly : BaseLogic<Friendly>;
