/*
 * Takes a snapshot at the end of a battle, so that the result screens can show the gains against
 * the state before them. SaveRewards reads the live user and the fighters, so it has to run before
 * the rewards are added to them. Each call wipes what the last battle left, including the
 * multiplayer list, so SetMultiplayGameRewardInfos has to come after it.
 */
using Qel.Shared;

namespace Qel.Logics;

/// <summary>How far a hero was before a battle's experience.</summary>
public class HeroStatusSave(Objects.Hero hero)
{
    /// <summary>
    /// The values are read once, when the object is made, so a later level-up of the hero doesn't
    /// change them.
    /// </summary>
    public long HeroId { get; } = hero.HeroId;
    public int Unit { get; } = hero.HeroUnit;
    public int Level { get; } = hero.Level;
    public long Exp { get; } = hero.Exp;
}

/// <summary>The rewards of the last battle and the state before them, for the result screens.</summary>
public class BattleRewardsSave : BaseLogic<BattleRewardsSave>
{
    /// <summary>
    /// Null until it is set for the current battle, since SaveRewards drops the list of the one
    /// before.
    /// </summary>
    private List<MultiplayGameRewardInfo>? multiplayGameRewardInfo_;

    /// <summary>Null before the first battle; afterwards none of its lists is.</summary>
    public Rewards? Rewards { get; private set; }
    /// <summary>
    /// The list and the dictionary below are cleared and refilled in place, so a reference kept
    /// from one battle shows the next one's content.
    /// </summary>
    public List<UnitReward> UnitCatalog { get; } = [];
    public Dictionary<long, HeroStatusSave> HeroesStatusSaved { get; } = [];
    public int UserStartLevel { get; private set; }
    public long UserStartExp { get; private set; }

    public void SaveRewards(Rewards? rewards, List<int>? catalogMonsters)
    {
        QelDebug.Log("<color=orange>BattleRewardsSave.SetRewards</color>");
        // The copy has lists of its own, so adding to or removing from the caller's lists later
        // doesn't alter it. The entries themselves are not cloned. Null rewards give an empty
        // object.
        Rewards = Copy(rewards ?? new());
        // Clearing comes before the early return, so that a battle without rewards doesn't show
        // those of the last one.
        UnitCatalog.Clear();
        HeroesStatusSaved.Clear();
        multiplayGameRewardInfo_ = null;
        (UserStartLevel, UserStartExp) = (0, 0);
        // Without rewards the start level and experience stay 0 and no hero is saved.
        if (rewards is null)
            return;

        (UserStartLevel, UserStartExp) = (User.instance.Level, User.instance.Exp);
        QelDebug.Log(
            $"<color=orange>BattleRewardsSave</color> <color=white>Rewards user start exp</color> (StartLevel: {UserStartLevel}, StartExp: {UserStartExp})"
        );
        // Keyed by HeroId, so a hero listed twice is kept once.
        foreach (var hero in Battle.Fighters)
            HeroesStatusSaved[hero.HeroId] = new(hero);
        QelDebug.Log(
            $"<color=orange>BattleRewardsSave</color> <color=white>Save hero status</color> (DungeonType: {Dungeon.instance.BattleDungeonType}, "
                + $"PartyIndex: {Dungeon.instance.GetDungeonPartyIndex()}, PartyCount: {HeroesStatusSaved.Count}, GainExp: {rewards.HeroExp})"
        );
        // Each monster gets its own entry, even a repeated one: 7, 7 gives two. Null adds none.
        UnitCatalog.AddRange(
            (catalogMonsters ?? []).Select(static unit => new UnitReward
            {
                Id = -1,
                Unit = unit,
                Evolve = 0,
            })
        );
    }

    public void SetMultiplayGameRewardInfos(List<MultiplayGameRewardInfo>? gameRewardList) => multiplayGameRewardInfo_ = gameRewardList;
    /// <summary>
    /// Gives null when no list is set, when the user isn't in it, and skips null entries.
    /// </summary>
    public MultiplayGameRewardInfo? GetMultiplayGameRewardInfo(long userId) =>
        multiplayGameRewardInfo_?.Find(member => member?.UserId == userId);

    /// <summary>What the result screens show.</summary>
    private static Rewards Copy(Rewards from) =>
        new()
        {
            UserExp = from.UserExp,
            HeroExp = from.HeroExp,
            GameMoney = from.GameMoney,
            Dia = from.Dia,
            Engergy = from.Engergy,
            Chrome = from.Chrome,
            KnightMedal = from.KnightMedal,
            HeroCoin = from.HeroCoin,
            FriendCoin = from.FriendCoin,
            DeathMatchCoin = from.DeathMatchCoin,
            GuildCoin = from.GuildCoin,
            GreenDia = from.GreenDia,
            BlueDia = from.BlueDia,
            HeroMileage = from.HeroMileage,
            EquipMileage = from.EquipMileage,
            DeathMatchTicket = from.DeathMatchTicket,
            OccupyTicket = from.OccupyTicket,
            CompetitionTicket = from.CompetitionTicket,
            InvenStep = from.InvenStep,
            HeroInvenStep = from.HeroInvenStep,
            Items = [.. from.Items ?? []],
            SubItems = [.. from.SubItems ?? []],
            SkinItemList = [.. from.SkinItemList ?? []],
            EquipItems = [.. from.EquipItems ?? []],
            SubEquipItems = [.. from.SubEquipItems ?? []],
            HeroRewards = [.. from.HeroRewards ?? []],
            SpiritRewards = [.. from.SpiritRewards ?? []],
        };
}
