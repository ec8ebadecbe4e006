using Qel.Logics;

/// <remarks>Cards of those who may join a party.</remarks>
public static partial class uItemCardFunc
{
    public static void InitSpirit(uItemCard card, Qel.Objects.Spirit spirit)
    {
        card.SetSpiritReset();
        card.SetID(spirit.SpiritId);
        SetUnit(card, spirit.UnitTable, spirit.UnitSkinTable, spirit.Tier);
        SetGrowth(card, spirit.Rank, spirit.Evolve, 0, 0);
        card.SetName(spirit);
        card.SetNickName(spirit);
        card.SetCheck(false);
    }

    /// <summary>With how it fares in the content that is prepared, and the tag of an event.</summary>
    public static void InitFighter(uItemCard card, Qel.Objects.Hero hero)
    {
        InitHero(card, hero, true);
        card.SetEventHeroTag(Event.instance.IsEventHeroBuff(hero.HeroUnit, false));
    }

    /// <summary>A hero or a spirit of the player with the marks of its use. False when he has none of that id.</summary>
    public static bool InitOwned(uItemCard card, long id, bool isSpirit)
    {
        if (isSpirit && Spirit.instance.GetSpirit(id) is { } spirit)
        {
            InitSpirit(card, spirit);
            card.SetParty(Party.instance.IsExistSpirit(id));
            card.SetLock(spirit.Lock);
            return true;
        }
        if (isSpirit || Hero.instance.GetHero(id) is not { } hero) return false;
        InitFighter(card, hero);
        card.SetLeader(!hero.Seal && id == User.instance.LeaderHeroId);
        card.SetParty(!hero.Seal && Party.instance.IsExistHero(id, false));
        card.SetLock(!hero.Seal && hero.Lock);
        return true;
    }
}
