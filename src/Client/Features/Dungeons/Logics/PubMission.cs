using Host;

namespace Qel.Logics;

[Pending("pub missions")]
public class PubMission : BaseLogic<PubMission>;
