using Host;

namespace Qel.Logics;

[Pending("knightage attributes")]
public class Knightage : BaseLogic<Knightage>;
