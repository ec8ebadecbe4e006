using Host;

namespace Qel.Logics;

[Pending("the tutorial's state")]
public class Tutorial : BaseLogic<Tutorial>;
