using Host;

namespace Qel.Logics;

[Pending("relationship rewards")]
public class Relationship : BaseLogic<Relationship>;
