using Host;

namespace Qel.Logics;

[Pending("community pages")]
public class Community : BaseLogic<Community>;
