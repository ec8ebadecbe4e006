using Host;

namespace Qel.Logics;

[Pending("guild raids")]
public class GuildRaid : BaseLogic<GuildRaid>;
