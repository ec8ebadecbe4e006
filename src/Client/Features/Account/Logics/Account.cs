using Host;

namespace Qel.Logics;

[Pending("log-in by the publisher's kit")]
public class Account : BaseLogic<Account>;
