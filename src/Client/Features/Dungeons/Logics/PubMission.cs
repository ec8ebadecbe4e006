using Host;

namespace Qel.Logics;

[Pending("pub missions")]
public class PubMission : BaseLogic<PubMission>
{
    [Pending("pub missions")]
    public static void RequestMissions(bool checkOpen, bool notify) => Pending.Note();
}
