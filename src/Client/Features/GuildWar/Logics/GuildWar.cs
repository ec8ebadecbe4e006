using Host;

namespace Qel.Logics;

[Pending("the guild war")]
public class GuildWar : BaseLogic<GuildWar>;
