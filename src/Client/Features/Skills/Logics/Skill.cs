using Host;

namespace Qel.Logics;

[Pending("skills")]
public class Skill : BaseLogic<Skill>;
