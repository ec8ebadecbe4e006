using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>Who has fought a duel, the back line first.</summary>
public class ResultParty : Component, ILook
{
    [Ui] private List<uPVPBattleResult_HeroSlot> heroes_;

    Box ILook.Look() => Row(Several(out heroes_, GlobalVariable.maxPartyMember_)).Tight().Center();

    /// <param name="hasLost">Dims the cards.</param>
    public void Show(DungeonType content, bool hasLost = false)
    {
        var ids = Party.instance.GetPartyHeroes(content).Where(static id => id != 0).Reverse().ToList();
        foreach (var (i, slot) in heroes_.Index()) slot.Init(ids.ElementAtOrDefault(i), hasLost);
    }
}

public class uPVPBattleResult_HeroSlot : Component, ILook
{
    [Ui] private Transform place;

    private uItemCard? itemSlot;

    Box ILook.Look() => Row(Card(out place).Width(114).Height(153)).Hug();

    public void Init(long heroId, bool hasLost)
    {
        SetHero(heroId == 0 ? null : Qel.Logics.Hero.instance.GetHero(heroId));
        if (itemSlot != null) itemSlot.SetEnable(!hasLost);
    }

    public void SetHero(Qel.Objects.Hero? hero)
    {
        if (!this.ShowIf(hero is not null)) return;
        if (itemSlot == null) itemSlot = uItemCard.CreateUI(place, uItemCard.Size.Medium)!;
        uItemCardFunc.InitHero(itemSlot, hero!, false);
        itemSlot.SetSeal(false);
    }
}
