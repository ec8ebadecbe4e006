using Host;
using Qel.Shared;

namespace Qel.Logics;

/// <summary>The player's spirits.</summary>
[Pending("spirits")]
public class Spirit : BaseLogic<Spirit>
{
    private readonly OrderedDictionary<long, Objects.Spirit> spirits_ = [];

    public List<Objects.Spirit> SpiritList => [.. spirits_.Values];

    public override void OnCleanUp() => spirits_.Clear();

    public Objects.Spirit? GetSpirit(long spiritId) => spirits_.GetValueOrDefault(spiritId);

    public bool AddSpirit(Shared.Spirit spirit) => spirits_.TryAdd(spirit.SpiritId, new Objects.Spirit(spirit));

    public bool AddSpirit(long spiritId, UnitTable unit) => AddSpirit(new Shared.Spirit { SpiritId = spiritId, Unit = unit.Index, Level = 1, Evolve = 1 });

    [Pending("spirits")]
    public void ResponseSpiritLevelUp(SpiritLevelResp resp) => Pending.Note();

    [Pending("spirits")]
    public void ResponseSpiritLock(long spiritId, bool isLock) => Pending.Note();

    [Pending("spirits")]
    public void ResponseSpiritRankUp(long spiritId, int rank, List<long>? materials) => Pending.Note();

    [Pending("spirits")]
    public void ResponseSpiritSkillUp(SpiritSkillUpResp resp) => Pending.Note();
}
