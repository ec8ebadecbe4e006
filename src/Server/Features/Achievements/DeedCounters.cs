/*
 * Translates deeds into growth of achievement counters. Open subscribes to the deeds; the handlers
 * choose counters through Asking, Summoning, Entering, Winning and similar lookups, and Add passes
 * them on to Player.Count. A request or dungeon type without an arm in Asking, Entering or Winning
 * counts nothing, while an unlisted treasure type counts as a hero summon. Account level and
 * collected stars mirror values held elsewhere, so CatchUp sets them again at login, besides the
 * growth that is counted as it happens.
 */
using static Qel.Shared.AchievementContents;

namespace Server.Features;

/// <summary>Heroes or pieces were drawn and kept.</summary>
internal sealed record Summoned(TreasureTable Offer, bool IsFree = false) : Deed
{
    public TreasureType Type => Offer.eTreasureType;
}

/// <summary>Which deeds feed which counters of achievements and missions.</summary>
internal sealed class DeedCounters : Feature
{
    /// <summary>
    /// The outer index is the world minus one and the inner index is the grade, so both orders must
    /// match Common.GetDungeonWorld and GetDungeonGrade. World 2 with grade 1 gives
    /// C_CollectStar_S2Hard.
    /// </summary>
    private static readonly AchievementContents[][] starsByWorld =
    [
        [C_CollectStar_Normal, C_CollectStar_Hard, C_CollectStar_VeryHard, C_CollectStar_VeryVeryHard],
        [C_CollectStar_S2Normal, C_CollectStar_S2Hard, C_CollectStar_S2VeryHard, C_CollectStar_S2VeryVeryHard],
        [C_CollectStar_S3Normal, C_CollectStar_S3Hard, C_CollectStar_S3VeryHard, C_CollectStar_S3VeryVeryHard],
    ];

    /// <summary>
    /// None marks a direction that is not counted. An item code that is missing here yields the
    /// enum's default value for both directions, so None has to be that default for Add to skip it.
    /// </summary>
    private static readonly Dictionary<int, (AchievementContents Got, AchievementContents Spent)> currencies = new()
    {
        [ItemCode.Gold] = (A_Gold_Get, None), [ItemCode.Dia] = (A_RedDia_Get, None), [ItemCode.GuildCoin] = (A_GuildCoin_Get, None),
        [ItemCode.FriendCoin] = (A_FriendShipCoin_Get, None), [ItemCode.KnightMedal] = (A_PVPCoin_Get, A_PVPCoin_Spend),
        [ItemCode.HeroCoin] = (A_HeroCoin_Get, A_HeroCoin_Spend), [ItemCode.DeathMatchCoin] = (A_DeathMatchCoin_Get, A_DeathMatchCoin_Spend),
        [ItemCode.GrandArenaCoin] = (A_GrandArenaCoin_get, A_GrandArenaCoin_spend),
    };

    protected override void Open()
    {
        // An answered request counts once, except a disassembly, which counts its heroes: five
        // heroes add 5 to each of its three counters. A null list gives 0, which Count ignores.
        When<Answered>((player, deed) => Add(player, deed.Request is HeroDisassemblyReq request ? request.HeroIdList?.Count ?? 0 : 1, Asking(deed)));
        When<Summoned>((player, deed) =>
        {
            Add(player, deed.Offer.Cards(), Summoning(deed.Type));
            // The shop's goal takes its amount from CountedCards, which is told whether the draw
            // was free, so it can differ from the amount above and needs a call of its own.
            Add(player, deed.Offer.CountedCards(deed.IsFree), ShopGoal(deed.Type.BaseKind()));
        });
        When<HeroRaised>((player, _) => Add(player, 1, A_HeroLvUp_AllCount, D_HeroLvUp_AllCount, G_HeroLevelUp_AllCount));
        When<GameStarted>((player, deed) => Add(player, 1, Entering(deed.Stage.eDungeonType)));
        When<GameWon>(OnWon);
        // A duel carries only its stage here, so the win is counted without the kills, stars and
        // loot that OnWon adds.
        When<DuelWon>((player, deed) => Add(player, 1, Winning(deed.Stage.eDungeonType)));
        When<MissionDone>((player, _) => Add(player, 1, D_Pubmission_Clear));
        When<GiftSent>((player, _) => Add(player, 1, D_FriendPoint_AllCount));
        When<LoggedIn>((player, _) => CatchUp(player));
        // Count adds, so it is given the distance to the new level: a counter at 12 and level 15
        // add 3. A level already counted gives zero or less and is ignored. Going through Count
        // also announces the goals passed on the way.
        When<LevelReached>((player, deed) => player.Count(A_AccountLvUp_Reach, deed.Level - player.Record.ValueOf(A_AccountLvUp_Reach)));
        When<Spent>((player, deed) => Add(player, deed.Count, currencies.GetValueOrDefault(deed.Code).Spent));
        When<Received>((player, deed) =>
        {
            // Units are left out before their index is looked up among the item codes, and so is
            // whatever arrives with Reason.None.
            if (deed is { Prize.IsUnit: false, Reason: not Reason.None }) Add(player, deed.Prize.Count, currencies.GetValueOrDefault(deed.Prize.Index).Got);
        });
    }

    /// <summary>
    /// Skipping None lets the lookups below put it in a slot where a case has no counter, instead
    /// of building lists of different lengths.
    /// </summary>
    private static void Add(Player player, long amount, params ReadOnlySpan<AchievementContents> counters)
    {
        foreach (var contents in counters)
            if (contents != None) player.Count(contents, amount);
    }

    /// <summary>Level and stars are kept elsewhere; their counters follow them.</summary>
    private static void CatchUp(Player player)
    {
        // The value is assigned, not counted, so it may also fall, and neither
        // AchievementCompleted nor Counted goes out at login.
        player.Record.CounterOf(A_AccountLvUp_Reach).Value = player.Profile.Level;
        // Many stages share one counter, so their stars are summed per grade: records with 3, 3
        // and 2 stars set it to 8. Stages without a star counter fall into the None group and are
        // dropped.
        foreach (var grade in player.Dungeons.GroupBy(static record => StarsOf(DungeonTable.GetData(record.DungeonId))).Where(static grade => grade.Key != None))
            player.Record.CounterOf(grade.Key).Value = grade.Sum(static record => (int)record.Stars);
    }

    /// <summary>
    /// A world outside the table, such as 0, which gives index -1, finds no row and ends as None
    /// rather than throwing.
    /// </summary>
    private static AchievementContents StarsOf(DungeonTable stage) => stage.eDungeonType != DungeonType.Normal ? None
        : starsByWorld.ElementAtOrDefault(Common.GetDungeonWorld(stage.Index) - 1)?.ElementAtOrDefault(Common.GetDungeonGrade(stage.Index)) ?? None;

    private static void OnWon(Player player, GameWon deed)
    {
        // The limit applies to each game and to each of the two kill counters separately: a report
        // of 5000 monsters adds 200.
        const int MostKills = 200; // the client counts them
        Add(player, 1, Winning(deed.Stage.eDungeonType));
        // Only the stars that this win added are counted, so the counter keeps step with the sum
        // that CatchUp takes from the dungeon records.
        Add(player, deed.NewStars, StarsOf(deed.Stage));
        Add(player, Math.Min(deed.Report.MonsterKillCnt, MostKills), A_MonsterKill_AllCount);
        Add(player, Math.Min(deed.Report.BossKillCnt, MostKills), A_BossMonsterKill_AllCount);
        Add(player, deed.Rewards.EquipItems?.Count ?? 0, A_EquipGet_Dungeon);
        Add(player, deed.Rewards.HeroRewards?.Count ?? 0, A_HeroGet_Dungeon);
    }

    /// <summary>
    /// The first matching arm wins, so the HeroCombineReq arm with a CombineType must stay above
    /// the general one. A rank-up counts only if its answer reports success; a failed one falls
    /// through to the empty list. Equipment combines have no general arm, so a new CombineType
    /// counts nothing until it gets its own. An attendance check counts for the month's board only,
    /// where Type is false.
    /// </summary>
    private static AchievementContents[] Asking(Answered deed) => deed.Request switch
    {
        HeroDisassemblyReq => [A_HeroDecomposition_AllCount, D_HeroDecomposition_Try, G_HeroDecomposition_AllCount],
        HeroEvolveReq => [A_HeroPromote_AllCount, G_HeroPromote_AllCount],
        HeroRankUpReq when deed.Answer is HeroRankUpResp { Successed: true } => [A_HeroRankUp_Allcount, G_HeroEnchant_AllCount],
        HeroUpgradeReq => [A_BeyondHero],
        HeroSkillUpReq skill => [PotentialRules.RowOf(skill.SkillId) is null ? A_HeroSkillUp_AllCount : A_HeroPotential_Encahnce],
        HeroPotentialityChangeReq => [A_HeroPotential_Open],
        HeroCombineReq { CombineType: (short)CombineType.HeroEvolve } => [A_HeroPromoteCombine_AllCount, G_HeroStarCombine_AllCount],
        HeroCombineReq => [A_HeroGradeCombine_AllCount, G_HeroTierCombine_AllCount],
        EquipItemExpReq => [A_EquipEnchant_AllCount, D_EquipEnchant_AllCount, G_EquipEnchant_AllCount],
        EquipItemReforgeReq => [A_EquipReforge_AllCount, G_EquipReforge_AllCount],
        EquipItemTranscendenceReq => [A_BeyondEquipment],
        EquipItemCombineReq { CombineType: (short)CombineType.EquipEvolve } => [A_EquiptStarCombine_AllCount, G_GearStarCombine_AllCount],
        EquipItemCombineReq { CombineType: (short)CombineType.EquipStar } => [A_EquipGradeCombine_AllCount, G_GearTierCombine_AllCount],
        EquipItemCombineReq { CombineType: (short)CombineType.EquipReforgeEvolve } => [G_ReforgeStoneStarCombine_AllCount],
        EquipItemCombineReq { CombineType: (short)CombineType.EquipReforgeStar } => [G_ReforgeStoneTierCombine_AllCount],
        ItemMixReq { MixTypeValue: (short)MixType.BeyondCompose } => [G_BeyondStoneCombine_AllCount],
        MonsterCatalogRankUpReq => [A_MonInfoRecord_AllCount, G_MonInfoRecord_AllCount],
        AttendanceCheckReq { Type: false } => [A_Attendance_AllCount],
        GuildAttendanceCheckReq => [A_GuildAttendance_AllCount, G_GuildAttendance_AllCount],
        ShopProductBuyReq => [D_ContentsShop_Buy],
        AuctionPurchaseItemReq => [A_Exchange_AllCount],
        PvPStartReq => [D_AllPVP_Try],
        GrandArenaStartReq => [D_AllPVP_Try, A_GrandArena_Try],
        WorldRaidStartReq => [A_WorldRaidDungeon_Try],
        _ => [],
    };

    /// <summary>
    /// The last arm takes every type not named above it as a hero summon, so a new kind of
    /// equipment or accessory needs an arm of its own. The accessories are matched as a range of
    /// enum values, which makes the numeric order of TreasureType matter here. Only LegendEquip
    /// fills the fourth equipment slot; the others leave None there.
    /// </summary>
    private static AchievementContents[] Summoning(TreasureType type) => type switch
    {
        TreasureType.Equip or TreasureType.SealEquip or TreasureType.ProbUpEquip or TreasureType.ProbUpSealEquip or TreasureType.LegendEquip =>
            [A_EquipAlchemy_AllCount, D_EquipAlchemy_AllCount, G_GearSummon_AllCount, type == TreasureType.LegendEquip ? A_BeyondAlchemy : None],
        >= TreasureType.Accessories and <= TreasureType.ProbUpSealAccessories => [A_AccessoriesAlchemy_AllCount],
        _ =>
        [
            A_HeroSummon_AllCount, D_HeroSummon_AllCount, G_HeroSummon_AllCount, type switch
            {
                TreasureType.FirstHero => T_FirstHero,
                TreasureType.FirstSummonHero10 => T_FirstSummonHero10,
                _ => None,
            },
        ],
    };

    /// <summary>The goal that the summon shop shows beside its buttons.</summary>
    private static AchievementContents ShopGoal(TreasureType kind) => kind switch
    {
        TreasureType.Hero or TreasureType.SelectHero => S_AllHeroSummon_Count,
        TreasureType.SealHero => S_SealHeroSummon_Count,
        TreasureType.MythicHero => S_MythicHeroSummon_Count,
        TreasureType.Equip or TreasureType.SealEquip => S_AllEquipSummon_Count,
        TreasureType.Accessories or TreasureType.SealAccessories or TreasureType.LegendAccessories => S_AllAccessoriesSummon_Count,
        _ => None,
    };

    /// <summary>
    /// Tries are counted when the game starts, whatever its outcome. The grand arena is absent
    /// because Asking already counts its start request towards D_AllPVP_Try and A_GrandArena_Try;
    /// an arm here could count the same match twice.
    /// </summary>
    private static AchievementContents[] Entering(DungeonType type) => type switch
    {
        DungeonType.Weekly => [D_DailyDungeon_Try],
        DungeonType.Hero => [A_HeroDungeon_Try],
        DungeonType.Raid or DungeonType.Raid_Solo => [A_RaidDungeon_Try, D_RaidDungeon_Try],
        DungeonType.Occupy or DungeonType.PVP => [A_Occupy_Try],
        DungeonType.Competition => [A_Competition_Try, D_AllPVP_Try],
        DungeonType.DeathMatch => [A_DeathMatch_Try, D_DeathMatch_Try, D_AllPVP_Try],
        _ => [],
    };

    /// <summary>
    /// Serves both GameWon and DuelWon. The win of a grand arena match arrives as a DuelWon,
    /// reported when ArenaMatches closes the match.
    /// </summary>
    private static AchievementContents[] Winning(DungeonType type) => type switch
    {
        DungeonType.Normal => [A_AdventureDungeon_Clear, D_AdventureDungeon_Clear],
        DungeonType.Weekly => [A_DailyDungeon_Clear],
        DungeonType.Maze => [A_Ruins_Win, D_Ruins_Win],
        DungeonType.BreakInTime => [A_CrackDungeon_Clear, D_CrackDungeon_Clear],
        DungeonType.Subjugation => [A_Subjugation_win, D_Suppression_Clear],
        DungeonType.Occupy or DungeonType.PVP => [A_Occupy_Win],
        DungeonType.Competition => [A_Competition_Win],
        DungeonType.DeathMatch => [A_DeathMatch_Win],
        DungeonType.GrandArena => [A_GrandArena_win],
        _ => [],
    };
}
