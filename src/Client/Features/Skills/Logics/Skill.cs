using Host;

namespace Qel.Logics;

[Pending("skills")]
public class Skill : BaseLogic<Skill>
{
    [Pending("skills")]
    public HeroPotentialityEffectTable? GetHeroPotentialTable(int skillId)
    {
        Pending.Note();
        return null;
    }
}
