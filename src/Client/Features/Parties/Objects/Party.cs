using Qel.Helpers;
using Qel.Shared;

namespace Qel.Objects;

/// <summary>Nine slots for heroes in three lines, a spirit and a mastery preset. Whoever edits it sees to the rules of <see
/// cref="PartyRules"/>.</summary>
public class Party : QelDataPool<Party>
{
    private List<long> heroes_ = EmptyParty;
    private (List<long> Heroes, long Spirit, int Mastery) accepted = (EmptyParty, 0, 0);

    public static List<long> EmptyParty => PartyRules.EmptySlots();

    /// <summary>Edited since the server last accepted it.</summary>
    public bool IsModified { get; set; }
    public long Spirit { get; set; }
    public int MasteryPreset { get; set; }

    public int HeroCount => heroes_.Count(static id => id > 0);
    public bool IsEmpty => HeroCount == 0;

    /// <summary>The heroes with what the skills of their lines add, the spirit and the mastery.</summary>
    public float BattlePoint => PartyPower.Of(
        heroes_.ConvertAll(static id => Logics.Hero.instance.GetHero(id)?.StatusCalculator),
        static line =>
        {
            int skill = Logics.BattleArray.instance.GetApplySkillIndex(line);
            return (skill, Logics.BattleArray.instance.GetBattleArraySkillLevel(skill));
        },
        Logics.Spirit.instance.GetSpirit(Spirit)?.StatusCalculator,
        Logics.Mastery.instance.GetSelectMasteryInfo(MasteryPreset)?.SelectSkill
    );

    /// <summary>The heroes without the empty slots.</summary>
    public List<long> HeroList() => GetDeleteEmptyMembeList(heroes_);

    /// <summary>Every slot; 0 is an empty one.</summary>
    public List<long> HeroPartyList() => [.. heroes_];

    public static List<long> GetDeleteEmptyMembeList(List<long> heroes) => heroes.FindAll(static id => id != 0);

    /// <summary>The heroes of a line that the player owns.</summary>
    public List<Hero> HeroesOn(BattleArrayLine line) => [.. IdsOn(line).Select(Logics.Hero.instance.GetHero).OfType<Hero>()];

    /// <summary>All heroes, the foremost first.</summary>
    public IEnumerable<Hero> HeroesInOrder() => PartyRules.Lines.SelectMany(HeroesOn);

    /// <summary>For the front, the middle and the back.</summary>
    public List<int> GetHeroesCount() => [.. PartyRules.Lines.Select(line => IdsOn(line).Count())];

    public BattleArrayLine GetCurrentFormation(int slot) => PartyRules.LineOf(slot);

    /// <summary>The first free slot of a line, but 0 when it has none.</summary>
    public int GetPartyEmptyIndex(BattleArrayLine line) =>
        PartyRules.Lines.Contains(line)
            ? Math.Max(heroes_.FindIndex(PartyRules.FirstSlot(line), PartyRules.SlotsInLine, static id => id < 1), 0)
            : 0;

    public bool IsExistMember(long heroId) => heroId != 0 && heroes_.Contains(heroId);
    public bool IsExistSameHeroUnit(long heroId) => Logics.Hero.instance.GetHero(heroId) is { } hero && IsExistSameHeroUnit(hero.HeroUnit);
    public bool IsExistSameHeroUnit(int unit) => unit >= 1 && heroes_.Exists(id => Logics.Hero.instance.GetHero(id)?.HeroUnit == unit);

    /// <summary>Cards ask this while their list scrolls, so it allocates nothing.</summary>
    public static bool IsMemberOfAny<T>(List<T> parties, long heroId) where T : Party
    {
        foreach (var party in parties)
            if (party.IsExistMember(heroId)) return true;
        return false;
    }

    private IEnumerable<long> IdsOn(BattleArrayLine line) => heroes_.Where((id, slot) => id > 0 && GetCurrentFormation(slot) == line);

    public void Set(List<long> heroes)
    {
        heroes_ = [.. heroes];
        FillMemberList();
    }

    public void Set(HeroParty party)
    {
        Set(party.Heroes ?? []);
        (Spirit, MasteryPreset) = (party.SpiritId, party.Mastery);
        accepted = ([.. heroes_], Spirit, MasteryPreset);
    }

    public void Set(GrandArenaDeckInfo deck)
    {
        SetOwned(deck.PartyList, deck.SpiritInfo);
        MasteryPreset = deck.Mastery;
    }

    public void Set(WorldRaidDeckInfo deck) => SetOwned(deck.PartyList, deck.SpiritInfo);

    public void Set(GuildWarPartyInfo party)
    {
        SetOwned(party.HeroProfiles, party.Spirit);
        MasteryPreset = party.MasterySlotNum;
    }

    /// <summary>A hero that the player no longer has leaves its slot empty.</summary>
    private void SetOwned(IEnumerable<HeroBrief?>? heroes, SpiritBrief? spirit)
    {
        Set([.. (heroes ?? []).Select(static hero => hero is { HeroId: not 0 } && IsOwned(hero.HeroId) ? hero.HeroId : 0)]);
        Spirit = spirit?.SpiritId ?? 0;
    }

    private static bool IsOwned(long heroId)
    {
        bool owned = Logics.Hero.instance.GetHero(heroId) is not null;
        if (!owned) QelDebug.LogError($"Cannot find user's hero (HeroId: {heroId})");
        return owned;
    }

    public void FillMemberList()
    {
        while (heroes_.Count < PartyRules.Slots) heroes_.Add(0);
    }

    /// <summary>Into the first free slot of any line.</summary>
    public void AddHero(long heroId, bool checkExist) => AddHero(heroId, heroes_.IndexOf(0), checkExist);

    public void AddHero(long heroId, int slot, bool checkExist)
    {
        if (!checkExist || !(IsExistMember(heroId) || IsExistSameHeroUnit(heroId))) Put(heroId, slot);
    }

    public void ChangeHero(long originId, long newId)
    {
        if (originId >= 1 && newId >= 1) Put(newId, heroes_.IndexOf(originId));
    }

    /// <summary>Moves a hero; whoever stood there leaves the party.</summary>
    public void ChangeFormation(long heroId, int slot)
    {
        Put(0, heroes_.IndexOf(heroId));
        Put(heroId, slot);
    }

    /// <summary>Afterwards every line closes its gaps.</summary>
    public void RemoveHero(long heroId)
    {
        if (!IsExistMember(heroId)) return;
        Put(0, heroes_.IndexOf(heroId));
        heroes_ = [.. heroes_.Index().OrderBy(slot => (GetCurrentFormation(slot.Index), slot.Item < 1)).Select(static slot => slot.Item)];
    }

    public void SetSpirit(long spiritId) => (Spirit, IsModified) = (spiritId, true);
    public void SetMasterPreset(int presetIndex) => (MasteryPreset, IsModified) = (presetIndex, true);
    public void SetModified(bool isModified) => IsModified = isModified;
    public void SetModifiedFalse() => (IsModified, accepted) = (false, ([.. heroes_], Spirit, MasteryPreset));

    /// <summary>Back to what the server has.</summary>
    public void Revert()
    {
        SetOwned(accepted.Heroes.Select(static id => new HeroBrief { HeroId = id }), new SpiritBrief { SpiritId = accepted.Spirit });
        (MasteryPreset, IsModified) = (accepted.Mastery, false);
    }


    private void Put(long heroId, int slot)
    {
        if (slot >= 0) (heroes_[slot], IsModified) = (heroId, true);
    }

    protected override void OnReset() => (heroes_, Spirit, MasteryPreset) = (EmptyParty, 0, 0);
}
