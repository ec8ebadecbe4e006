using Host;

namespace Qel.Logics;

[Pending("repeated battles")]
public class ContinuousBattle : BaseLogic<ContinuousBattle>;
