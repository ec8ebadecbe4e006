using Host;

namespace Qel.Logics;

[Pending("the player's own record")]
public class User : BaseLogic<User>;
