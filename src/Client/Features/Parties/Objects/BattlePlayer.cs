/*
 * Describes one side's player in a battle: profile, heroes by slot, scores and the state of the
 * connection. The constructors turn different sources, such as a server profile, an opponent
 * record or the player's own slots, into the same shape, and end in SetHero. SetHero rebuilds
 * Heroes, HeroIds and HeroGuidList together, so these should not be changed one by one. The
 * profile has to be set first, since SetHero logs the user id. Update replaces all of this for a
 * room member and then derives the skills anew.
 */
using Qel.Shared;

namespace Qel.Objects;

/// <summary>One participant of a battle with one party.</summary>
public partial class BattlePlayer
{
    /// <summary>
    /// Start value of remainReLoginTime_ when the connection breaks.
    /// </summary>
    private const float ReLoginTime = 60;

    /// <summary>Anybody, as the server describes him.</summary>
    public BattlePlayer(int stageIndex, PlayerProfile profile)
    {
        StageIndex = stageIndex;
        Take(profile);
    }

    public BattlePlayer(int stageIndex, PvPPlayer opponent)
    {
        StageIndex = stageIndex;
        IsATeam = false;
        BattlePowerBase = opponent.BattlePower;
        OPvPPrevRank = opponent.Ranking;
        // An opponent record may come without a profile; one is then built from its flat fields.
        UserProfile =
            opponent.UserProfile
            ?? new()
            {
                Id = opponent.Id,
                Image = opponent.Image,
                Level = opponent.Level,
                Nickname = opponent.NickName,
                BattlePoint = opponent.BattlePower,
            };
        SetHero(opponent.Heroes);
    }

    /// <summary>A round for which the opponent has no party gives him no heroes.</summary>
    public BattlePlayer(int stageIndex, ArenaPlayer opponent, int roundIndex)
    {
        // Null when there is no party for the round, which leads to a power of 0 and an empty hero
        // list below.
        var party = opponent.GetParty(roundIndex);
        (StageIndex, IsATeam, BattlePowerBase) = (stageIndex, false, party?.BattlePower ?? 0);
        UserProfile = new()
        {
            Id = opponent.Id,
            Image = opponent.Image,
            Level = opponent.Level,
            Nickname = opponent.NickName,
            BattlePoint = BattlePowerBase,
        };
        SetHero(party?.Heroes ?? []);
    }

    /// <summary>The player himself, with his hero or null for each slot.</summary>
    public BattlePlayer(UserProfile profile, List<Hero?> slots)
    {
        UserProfile = profile;
        SetHero(slots);
        // Own heroes are numbered from 1 in the order of Heroes, so four heroes get 1 to 4. This
        // comes after SetHero, which empties the list.
        HeroGuidList.AddRange(Enumerable.Range(1, Heroes.Count).Select(static guid => (byte)guid));
        BattlePowerBase = (int)Heroes.Sum(static hero => hero.GetBattlePoint());
    }

    /// <summary>
    /// Each constructor assigns it before calling SetHero; UserID would fail on null.
    /// </summary>
    public UserProfile UserProfile { get; set; } = null!;
    public long UserID => UserProfile.Id;
    public bool IsATeam { get; set; } = true;

    /// <summary>The place within the team.</summary>
    public int StageIndex { get; set; }
    public int BattlePowerBase { get; set; }

    /// <summary>The heroes without the empty slots.</summary>
    public List<Hero> Heroes { get; } = [];

    /// <summary>The actor id of each of <see cref="Heroes"/>.</summary>
    public List<byte> HeroGuidList { get; } = [];

    /// <summary>By slot; 0 is an empty one.</summary>
    public List<long> HeroIds { get; set; } = [];

    public int DMatchScore { get; set; }
    public int DMatchPrevRank { get; set; }
    public int CPvPScore { get; set; }
    public int CPvPPrevRank { get; set; }
    public int OPvPPrevRank { get; set; }

    // What a room knows of its members.
    public bool IsConnected { get; set; } = true;
    public bool IsReady { get; set; }
    public int ping { get; set; }
    public byte fps { get; set; }
    public byte MultiplayState { get; set; }
    public byte AppState { get; set; }
    public float remainReLoginTime_ { get; set; }

    /// <summary>
    /// Only a change of state touches the countdown: entering Breakout starts it at ReLoginTime and
    /// any other new state sets it to 0. Receiving Breakout again returns early, so the remaining
    /// time isn't wound up anew.
    /// </summary>
    public byte ConnectState
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            remainReLoginTime_ = value == MultiplayConnectType.Breakout ? ReLoginTime : 0;
        }
    }

    /// <summary>
    /// ConnectState is assigned through its setter, so a room update also starts or ends the
    /// countdown.
    /// </summary>
    public void SetRoomState(byte multiplayState, byte connectState, byte appState) =>
        (MultiplayState, ConnectState, IsConnected, AppState) = (
            multiplayState,
            connectState,
            connectState == MultiplayConnectType.Connect,
            appState
        );

    /// <summary>A member of the room has changed his party.</summary>
    public void Update(
        PlayerProfile profile,
        List<SelectMasterySkill>? masterySkillList,
        Dictionary<BattleArrayLine, SkillInfo> battleArraySkill
    )
    {
        // Comes before SetSkills, which derives the line passives from the new heroes and their
        // slots.
        Take(profile);
        (IsConnected, IsReady) = (true, false);
        SetSkills(masterySkillList, battleArraySkill);
    }

    private void Take(PlayerProfile profile)
    {
        (UserProfile, IsATeam, BattlePowerBase) = (profile.UserProfile ?? new(), profile.IamATeam, profile.BattlePower);
        (DMatchScore, DMatchPrevRank) = (profile.DMatchScore, profile.DMatchPrevRank);
        (CPvPScore, CPvPPrevRank, OPvPPrevRank) = (profile.CPvPScore, profile.CPvPPrevRank, profile.OPvPPrevRank);
        // Last, because the log in SetHero reads the profile assigned above.
        SetHero(profile.HeroProfiles);
    }

    public void SetHero(List<HeroProfile>? heroProfiles)
    {
        var profiles = heroProfiles ?? [];
        // Keeps one entry for each profile, null for an empty slot, so that the index in the list
        // remains the slot number.
        var slots = profiles.ConvertAll(static profile => profile?.HeroId > 0 ? Hero.MakeHero(profile) : null);
        SetHero(slots);
        // Follows SetHero, which clears the ids, and skips empty slots so that the ids line up
        // with Heroes. Profiles with the hero ids 7, 0 and 9 give two heroes and the BattleHeroIdx
        // of the first and third profile.
        HeroGuidList.AddRange(profiles.Where((_, slot) => slots[slot] is not null).Select(static profile => profile.BattleHeroIdx));
    }

    /// <summary>
    /// Leaves HeroGuidList empty; a caller that needs actor ids adds them afterwards, in the order
    /// of Heroes.
    /// </summary>
    public void SetHero(List<Hero?> slots)
    {
        HeroGuidList.Clear();
        Heroes.Clear();
        Heroes.AddRange(slots.OfType<Hero>());
        // Empty slots stay in as 0, because GetFormation derives the line from the position in
        // this list.
        HeroIds = slots.ConvertAll(static hero => hero?.HeroId ?? 0);
        QelDebug.Log(
            "============ Battle formation Count ============\n"
                + $"UserId : {UserID}\n"
                + string.Concat(PartyRules.Lines.Select(line => $"{line} : {GetFormationCount(line)}\n"))
                + "======================================="
        );
    }

    /// <summary>
    /// Goes through the slots rather than Heroes, since only the slot number tells the line.
    /// </summary>
    public int GetFormationCount(BattleArrayLine line)
    {
        int count = 0;
        for (int slot = 0; slot < HeroIds.Count; slot++)
            if (HeroIds[slot] != 0 && PartyRules.LineOf(slot) == line) count++;
        return count;
    }

    /// <summary>The front for a hero that isn't in the party.</summary>
    public BattleArrayLine GetFormation(long heroId) => PartyRules.LineOf(heroId == 0 ? 0 : Math.Max(HeroIds.IndexOf(heroId), 0));
}
