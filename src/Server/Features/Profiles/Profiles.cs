/*
 * Shows profiles to their owner and to others, and changes leader, nickname and greeting. Profiles
 * that are sent out by the lookup handlers pass through Shown, which first brings the stored
 * battle power up to date. A new name comes either by a profile change, free for a player who is
 * still nameless, or by a quill from the items; both ways end in Rename, which checks the name and
 * logs it. The name log is saved state of its own, apart from the profile.
 */
namespace Server.Features;

/// <summary>The player's name, face and greeting, and what others see of them.</summary>
internal sealed class Profiles : Feature
{
    /// <summary>The kinds of change that a profile request names.</summary>
    private const int NewLeader = 1, NewNickname = 2;

    private const int LongestGreeting = 200;

    protected override void Open()
    {
        On<UserInfoReq>((player, _) =>
        {
            // Called for its effect on the profile; the returned value isn't needed here.
            Shown(player);
            return new UserInfoResp { User = player.User, SkillBook = new SkillBook { BookLevel = 1, LastPointGen = Now } };
        });
        On<PlayerInfoSetReq>(Change);
        On<NameChangeReq, NameChangeResp>(RenameWithQuill);
        On<GreetingsReq, GreetingsResp>(Greet);
        On<NameChangeLogReq>((_, request) => new NameChangeLogResp { LogList = Players.Find(request.TargetUserId)?.Own<NameLog>().Changes ?? [] });
        On<PlayerInfoReq>((_, request) => new PlayerInfoResp { Player = Shown(Players[request.PlayerId]) });
        On<PlayerDetailReq>((_, request) => new PlayerDetailResp { PlayerDetail = Detail(Players[request.PlayerId]) });
        On<PlayerInfoListReq>((_, request) => new PlayerInfoListResp
        {
            UserIdList = request.UserIdList,
            UserProfileList = [.. Known(request.UserIdList).Select(Shown)],
        });
        // Known runs once for each list but gives the same order, so the ids and heroes match by
        // place. The blank Hero for a missing leader keeps them in step.
        On<UserRepresentHeroReq>((_, request) => new UserRepresentHeroResp
        {
            UserIdList = [.. Known(request.UserIdList).Select(static other => other.Id)],
            HeroProfileList = [.. Known(request.UserIdList).Select(static other => other.Hero(other.Profile.HeroId) ?? new Hero())],
        });
    }

    private static UserProfile Shown(Player player)
    {
        // Power is worked out from the common party, except for a sample player, whose Power is
        // this same BattlePoint and so doesn't change.
        player.Profile.BattlePoint = player.Power;
        return player.Profile;
    }

    private static void Greet(Player player, GreetingsReq request)
    {
        Require(request.Greetings.Length <= LongestGreeting);
        player.Profile.Greetings = request.Greetings;
    }

    private PlayerInfoSetResp Change(Player player, PlayerInfoSetReq request)
    {
        // The pattern also rules out a missing Player and unknown types, so the else branch below
        // can take the type to be NewNickname.
        Require(request is { Player: not null, Type: NewLeader or NewNickname });
        if (request.Type == NewLeader) Lead(player, request.Player.HeroId);
        else
        {
            // Only the first name is free.
            Require(NewPlayer.IsNameless(player), ResultCode.InsufficientItem);
            Rename(player, request.Player.Nickname);
        }
        return new() { Player = player.Profile };
    }

    private static void Lead(Player player, long heroId)
    {
        var hero = player.Hero(heroId) ?? throw Refuse(ResultCode.ErrRepresentHero);
        // Must come before ShowLook, which ignores a hero who isn't the profile's leader; the
        // other way round the old picture would stay.
        player.Profile.HeroId = hero.HeroId;
        ShowLook(player, hero);
    }

    /// <summary>The player's picture is his leader as he is dressed.</summary>
    public static void ShowLook(Player player, Hero hero)
    {
        // May be called for whichever hero has changed his look: for one who isn't the leader it
        // does nothing.
        if (hero.HeroId == player.Profile.HeroId) player.Profile.Image = CostumeRules.LookOf(UnitTable.GetData(hero.Unit), hero.Skin);
    }

    private void RenameWithQuill(Player player, NameChangeReq request)
    {
        // The quill is known by its subtype, not by a fixed item number, and the first matching
        // stack is used.
        var quill = player.Items.Find(static stack => ItemTable.GetData(stack.Id).eSubType == ItemSubType.Nickname_Change) ?? throw Refuse(ResultCode.InsufficientItem);
        player.Pay(quill.Id, 1, Reason.ItemUse);
        Rename(player, request.NewName);
    }

    private void Rename(Player player, string name)
    {
        // A free name makes Named give null, which falls back to the player and passes. His own
        // present name passes too, and a name that belongs to somebody else is refused.
        Require(UserSuppliedNames.IsValidNickname(name) && (Players.Named(name) ?? player) == player, ResultCode.InvalidNickname);
        var changes = player.Own<NameLog>().Changes;
        // OldName is read here, so the entry has to be added before the nickname is replaced. With
        // no entries yet the change is logged as CreateAccount with LogId 1; the next gets LogId 2
        // and NicknameChangeItem.
        changes.Add(new NameChangeInfo
        {
            LogId = changes.Count + 1, RegDate = Now, UserId = player.Id, OldName = player.Profile.Nickname, NewName = name,
            NameChangeType = changes.Count == 0 ? NameChangeType.CreateAccount : NameChangeType.NicknameChangeItem,
        });
        player.Profile.Nickname = name;
    }

    /// <summary>With the heroes of the first party.</summary>
    private static PlayerDetail Detail(Player player) => new()
    {
        OccupyPvpRank = Ladder.Of(player.Realm).RankOf(player.Id), GArenaScore = (int)ArenaMatches.Mode.In(player.Realm).Of(player.Id).Score,
        GuildId = player.Guild?.Id ?? 0, GuildName = player.Guild?.Name ?? "", GuildImage = player.Guild?.State.Image ?? 0,
        GuildDonateGolds = player.Guild?.Seat(player.Id)!.GivenGold ?? 0, GuildDonateItems = player.Guild?.Seat(player.Id)!.GivenItems ?? 0,
        GuildAttendance = Guild.HasCheckedIn(player),
        CompetitionPvpScore = Contest.Competition.ScoreOf(player), DeathMatchScore = Contest.DeathMatch.ScoreOf(player),
        PlayerProfile = new PlayerProfile
        {
            UserProfile = Shown(player),
            HeroProfiles = [.. (player.PartyFor(PartyType.Common).Heroes ?? []).Select(player.Hero).OfType<HeroProfile>()],
        },
    };

    /// <summary>
    /// Distinct makes a repeated id count once, and ids without a player drop out, so the result
    /// can be shorter than the request.
    /// </summary>
    private IEnumerable<Player> Known(List<long>? ids) => (ids ?? []).Distinct().Select(Players.Find).OfType<Player>();
}

[Saved("names")]
internal sealed class NameLog
{
    public List<NameChangeInfo> Changes { get; set; } = [];
}
