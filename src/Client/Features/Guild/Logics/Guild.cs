using Host;

namespace Qel.Logics;

[Pending("guilds")]
public class Guild : BaseLogic<Guild>;
