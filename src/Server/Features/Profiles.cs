/*
 * Answers requests about a player's own profile and options, and looks up other players in the
 * shared PlayerStore. Requests for one player's profile or detail go through Other, which refuses
 * an unknown id, while requests for lists go through Known, which leaves unknown ids out. Handlers
 * that alter the player validate first and set Changed along with the new value, so a refused
 * request leaves both as they were.
 */
using Qel.Shared;
using Server.Lobby;
using Server.Players;

namespace Server.Features;

/// <summary>The player's name, face, greeting and options, and what others see of them.</summary>
internal sealed class Profiles(PlayerStore players) : IFeature
{
    /// <summary>The kinds of change that a profile request names.</summary>
    private const int NewLeader = 1, NewNickname = 2;

    /// <summary>
    /// Both limits are compared with string.Length, which counts UTF-16 units: an emoji outside the
    /// basic plane takes two of the 200.
    /// </summary>
    private const int LongestGreeting = 200, LongestOptions = 100_000;

    public void Open(Desk desk)
    {
        desk.On<UserInfoReq>((p, _) => new UserInfoResp { Result = true, User = p.User, SkillBook = new SkillBook { BookLevel = 1, LastPointGen = DateTime.UtcNow } });
        desk.On<PlayerInfoSetReq>(Change);
        // An unknown target gets an empty log here, not a refusal.
        desk.On<NameChangeLogReq>((_, r) => new NameChangeLogResp { Result = true, LogList = players.Find(r.TargetUserId)?.Names ?? [] });
        desk.On<GreetingsReq, GreetingsResp>((p, r) =>
        {
            p.Profile.Greetings = r.Greetings.Length <= LongestGreeting ? r.Greetings : throw new RefusedException(ResultCode.InvalidParameter);
            p.Changed = true;
        });
        desk.On<PlayerInfoReq>((_, r) => new PlayerInfoResp { Result = true, Player = Other(r.PlayerId).Profile });
        desk.On<PlayerDetailReq>((_, r) => new PlayerDetailResp { Result = true, PlayerDetail = Detail(Other(r.PlayerId)) });
        desk.On<PlayerInfoListReq>((_, r) => new PlayerInfoListResp
        {
            Result = true,
            UserIdList = r.UserIdList,
            UserProfileList = [.. Known(r.UserIdList).Select(p => p.Profile)],
        });
        desk.On<UserRepresentHeroReq>((_, r) =>
        {
            // Both lists are built from this one result, so entry i of the ids belongs to entry i
            // of the heroes. A player whose leader isn't found gets a blank Hero, because leaving
            // him out would shift those after him.
            var found = Known(r.UserIdList).ToList();
            return new UserRepresentHeroResp
            {
                Result = true,
                UserIdList = [.. found.Select(p => p.Id)],
                HeroProfileList = [.. found.Select(p => (HeroProfile)(p.Hero(p.Profile.HeroId) ?? new Hero()))],
            };
        });
        desk.On<UserOptionDataReq>((p, _) => new UserOptionDataResp { Result = true, Version = p.OptionsVersion, Value = p.Options });
        desk.On<UserOptionDataSaveReq, UserOptionDataSaveResp>((p, r) =>
        {
            if (r.Value.Length > LongestOptions) throw new RefusedException(ResultCode.InvalidParameter);
            (p.OptionsVersion, p.Options, p.Changed) = (r.Version, r.Value, true);
        });
    }

    private PlayerInfoSetResp Change(Player player, PlayerInfoSetReq request)
    {
        var wanted = request.Player ?? throw new RefusedException(ResultCode.InvalidParameter);
        switch (request.Type)
        {
            case NewLeader:
                // The leader has to be one of the player's own heroes. His picture is the Skin of
                // the unit's table row, or the unit's own number when there is no such row.
                var hero = player.Hero(wanted.HeroId) ?? throw new RefusedException(ResultCode.ErrRepresentHero);
                // Nobody owns costumes yet, so a hero is shown as it came.
                (player.Profile.HeroId, player.Profile.Image) = (hero.HeroId, UnitTable.table_.FindData(hero.Unit)?.Skin ?? hero.Unit);
                player.Changed = true;
                break;
            case NewNickname:
                Rename(player, wanted.Nickname);
                break;
            default:
                throw new RefusedException(ResultCode.InvalidParameter);
        }
        return new PlayerInfoSetResp { Result = true, Player = player.Profile };
    }

    private void Rename(Player player, string name)
    {
        if (!UserSuppliedNames.IsValidNickname(name) || players.IsNameTaken(name, by: player)) throw new RefusedException(ResultCode.InvalidNickname);
        // The entry is made before the nickname is overwritten, because OldName reads it from the
        // profile. Id and type come from the log's length: an empty log gives LogId 1 and
        // CreateAccount, one with two entries gives LogId 3 and NicknameChangeItem.
        player.Names.Add(new NameChangeInfo
        {
            LogId = player.Names.Count + 1, RegDate = DateTime.UtcNow, UserId = player.Id,
            NameChangeType = player.Names.Count == 0 ? NameChangeType.CreateAccount : NameChangeType.NicknameChangeItem,
            OldName = player.Profile.Nickname, NewName = name,
        });
        player.Profile.Nickname = name;
        player.Changed = true;
    }

    /// <summary>With the heroes of the first party. There are no guilds and ranks yet.</summary>
    private static PlayerDetail Detail(Player player) => new()
    {
        PlayerProfile = new PlayerProfile
        {
            UserProfile = player.Profile,
            HeroProfiles = [.. (player.Parties.FirstOrDefault()?.Heroes ?? []).Select(player.Hero).OfType<HeroProfile>()],
        },
    };

    /// <summary>
    /// A null list counts as empty. Order is kept, and an id that is asked for twice gives its
    /// player twice.
    /// </summary>
    private IEnumerable<Player> Known(List<long>? ids) => (ids ?? []).Select(players.Find).OfType<Player>();

    private Player Other(long id) => players.Find(id) ?? throw new RefusedException(ResultCode.NotFoundKey);
}
