using Qel.Shared;

namespace Qel.Objects;

/// <summary>An opponent in the grand arena, with a party for each round.</summary>
public class ArenaPlayer : QelDataPool<ArenaPlayer>
{
    public long Id { get; private set; }
    public string NickName { get; private set; } = "";
    public int Image { get; private set; }
    public int Level { get; private set; }
    public long Score { get; private set; }
    public int Ranking { get; private set; }
    public List<ArenaParty> Parties { get; private set; } = [];

    public void Set(GrandArenaBattleProfile profile)
    {
        Id = profile.UserId;
        NickName = profile.NickName;
        Image = profile.Image;
        Level = profile.Level;
        Score = profile.SeasonScore;
        Ranking = profile.Ranking;
        Parties = (profile.DeckList ?? []).ConvertAll(static deck => new ArenaParty(deck ?? new()));
    }

    public ArenaParty? GetParty(int index) => Parties.ElementAtOrDefault(index);

    public List<Hero?>? GetHeroes(int index) => GetParty(index)?.Heroes;

    protected override void OnReset() => Set(new());
}

/// <summary>One deck of an opponent.</summary>
public class ArenaParty(GrandArenaDeckInfo deckInfo)
{
    private readonly List<Hero?> heroes_ = (deckInfo.PartyList ?? []).ConvertAll(static hero =>
        hero?.Unit > 0 ? Hero.MakeHero(hero) : null
    );

    public int BattlePower { get; } = deckInfo.BattlePower;
    public Spirit? Spirit { get; } = deckInfo.SpiritInfo?.Unit > 0 ? Spirit.MakeSpirit(deckInfo.SpiritInfo) : null;

    /// <summary>What lines, masteries, catalog and guild add to the deck.</summary>
    public MasterySkillAndBattleArray Skills { get; } = deckInfo.MSkillBtArray ?? new();

    /// <summary>By slot, in a list of the caller's own.</summary>
    public List<Hero?> Heroes => [.. heroes_];
}
