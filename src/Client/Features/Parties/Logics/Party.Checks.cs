using Qel.Shared;

namespace Qel.Logics;

public partial class Party
{
    /// <summary>The hero stands in a party of any kind; the player may be told in which.</summary>
    public bool IsExistHero(long heroId, bool notify)
    {
        int text = IsExistInHeroNormalParty(heroId) ? Texts.InParty
            : Arena.instance.MyArenaTeam.IsExistSameHero(heroId) ? Texts.FightsInArena
            : WorldRaid.instance.MyWorldRaidTeam.IsExistSameHero(heroId) ? Texts.FightsInWorldRaid
            : GuildWar.IsExistGuildWarParty(heroId) ? Texts.FightsInGuildWar : 0;
        if (notify && text != 0) Dialog.Note(text);
        return text != 0;
    }

    public bool IsExistInHeroNormalParty(long heroId) => Objects.Party.IsMemberOfAny(Presets, heroId);
    public bool IsExistSpirit(long spiritId) => Presets.Union(Parties).Any(party => party.Spirit == spiritId);

    /// <summary>One of the heroes is of that hero's unit, or another form of it.</summary>
    public bool IsExistSameHeroUnit(IEnumerable<Objects.Hero?> heroes, long heroId) =>
        Hero.instance.GetHero(heroId) is { } hero
        && heroes.Any(other => other is not null && PartyRules.AreSame(hero.UnitTable, other.UnitTable));

    public bool IsExistSameHeroUnitNoGroup(IEnumerable<Objects.Hero?> heroes, long heroId) =>
        Hero.instance.GetHero(heroId) is { } hero && heroes.Any(other => other?.HeroUnit == hero.HeroUnit);

    /// <summary>True when all is well: none of the parties for the present content is empty.</summary>
    public bool CheckAnyPartyEmpty() =>
        Content == DungeonType.GuildWar ? GuildWar.CheckEmptyParty(false) : !GetParties(Content).Exists(static party => party.IsEmpty);

    public void CheckPartyHeroIsDevStep(Action? callback) => callback?.Invoke();
}
