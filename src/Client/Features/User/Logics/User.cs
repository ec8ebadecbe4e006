/*
 * Gives the rest of the client its view of the logged-in account and keeps that view in step with
 * the server. The getters read through Repository and Info at each call, so nothing is cached here
 * and a new set of data is seen at once. SetUserInfo is the entry point for that data: it fills
 * gaps in the profile, stores the data, corrects the dungeon progress and only then broadcasts.
 * OnInit and OnCleanUp frame a session, the second dropping the data and the daily reset handler
 * that the first registered.
 */
using Qel.Helpers;
using Qel.Shared;
using QelNotify;

namespace Qel.Logics;

/// <summary>The player's own account: every screen reads it here, and every currency changes here.</summary>
public partial class User : BaseLogic<User>
{
    /// <summary>
    /// Given to an account whose image is 0 or less. It has to stay above 0, because IsUnknown
    /// takes a positive image as the sign of a login.
    /// </summary>
    private const int FirstImage = 101;

    /// <summary>
    /// Stands in while QelLogic has no user repository, so the members below need no null check.
    /// What is written to it stays in it and is not carried over to the real repository.
    /// </summary>
    private readonly Repositories.User nowhere = new();

    /// <summary>
    /// Looked up at each use, so a repository that appears or is replaced later is picked up
    /// without any call here.
    /// </summary>
    private Repositories.User Repository => QelLogic.Repository<Repositories.User>() ?? nowhere;
    private Shared.User Info => Repository.Info;

    /// <summary>0 without a player.</summary>
    public static long MyId => QelLogic.Repository<Repositories.User>()?.userId_ ?? 0;

    public long Id { get => Repository.userId_; set => Repository.userId_ = value; }
    public string AccountID => Repository.accountID_;

    /// <summary>The player begins the game, and the introduction comes first.</summary>
    public bool IsFirstUser { get; set; }

    /// <summary>
    /// The null-forgiving mark leans on SetUserInfo, which puts in an empty profile when the
    /// server's data has none.
    /// </summary>
    public UserProfile Profile => Info.Profile!;
    public int Level => Profile.Level;
    public long Exp => Info.Exp;
    public string Nickname => Profile.Nickname;
    public int UserImage => Profile.Image;

    /// <summary>Whether nobody has logged in yet.</summary>
    public static bool IsUnknown => QelLogic.Repository<Repositories.User>()?.Info is not { Profile.Image: > 0 };
    public string Greetings { get => Profile.Greetings; set => Profile.Greetings = value; }
    public long LeaderHeroId => Profile.HeroId;

    public long Gold => Info.GameMoney;
    public int Dia => Info.Dia;
    public int Energy => Info.Energy;
    public int Chrome => Info.Chrome;
    public int HeroCoin => Info.HeroCoin;
    public int PvPCoin => Info.KnightMedal;
    public int DeathMatchCoin => Info.DMatchCoin;
    public int FriendCoin => Info.FriendCoin;
    public int GreenDia => Info.GreenDia;
    public int PaidBlueDia => Info.BlueDia;
    public int FreeBlueDia => Info.FreeBlueDia;
    /// <summary>
    /// Spending goes through ChangeResource, which empties the paid part first. With 30 paid and 50
    /// free this is 80; after spending 40 the paid part is 0, the free part 40.
    /// </summary>
    public int BlueDia => PaidBlueDia + FreeBlueDia;
    public int GrandArenaCoin => Info.GrandArenaCoin;
    public int GuildWarCoin => Info.GuildWarCoin;
    public int GuildCoin => Info.GuildCoin;
    public int GuildDonateGold => Info.GuildDonateGold;
    public int GuildDonateItem => Info.GuildDonateItem;
    public int HeroMileage => Info.HeroMileage;

    /// <summary>The mileage rewards that the player has taken.</summary>
    public sbyte HeroMileageReward { get => Info.HeroMileageReward; set => Info.HeroMileageReward = value; }

    public int DMatchTicket => Info.DMatchTicket;
    /// <summary>
    /// A second name for the same count, as CompetitionTicket and OccupyTicket are below. Both
    /// names read one field, so they can't drift apart.
    /// </summary>
    public int DeathMatchTicket => DMatchTicket;
    public int CPvPTicket => Info.CPvPTicket;
    public int CompetitionTicket => CPvPTicket;
    public int OPvPTicket => Info.OPvPTicket;
    public int OccupyTicket => OPvPTicket;
    public int GrandArenaTicket => Info.GrandArenaTicket;
    public int RaidTicket => Info.RaidDungeonTicket;
    public int SeasonTickets { get => Repository.SeasonTickets; set => Repository.SeasonTickets = value; }

    public int LastClearInfinity { get => Info.LastPlayInfinityId; set => Info.LastPlayInfinityId = value; }

    public ContentsStatus? ContentsStatus => Repository.contentsStatus_;

    public override void OnInit()
    {
        InitExpansionTable();
        ClearTemporaryItemList();
        DailyReset.UnRegist(OnDailyReset); // tables may be patched more than once in a session
        DailyReset.Regist(OnDailyReset);
    }

    public override void OnCleanUp()
    {
        // With no user data stored, ChangeResource and ChangeResourceTotal return without doing
        // anything until SetUserInfo runs again.
        Repository.userInfo_ = null;
        Mails.Clear();
        ClearDeleteMailList();
        ClearTemporaryItemList();
        ForgetExpansions();
        DailyReset.UnRegist(OnDailyReset);
    }

    /// <summary>The player's data has come.</summary>
    public void SetUserInfo(Shared.User user)
    {
        // The profile has to exist before its image is checked, and both are settled before the
        // data is stored, so readers don't meet a half-filled account.
        user.Profile ??= new UserProfile();
        if (user.Profile.Image <= 0) user.Profile.Image = FirstImage;
        Repository.userInfo_ = user;
        // Has to follow the assignment above, since it reads and writes through the repository and
        // not through the argument.
        SetProgressDungeonIndex();
        DailyResetTime = TimeHelper.GetUtcNow().AddMinutes(5);
        // Sent after the data and the progress are in place, because listeners read the account
        // back through this class.
        UserInforefresh.TempInstance.BroadCast();
        Friend.instance.RequestFriendContext(null);
    }

    /// <summary>Brings the furthest stages into their worlds. In world 1 the server also writes 0 for one that is finished.</summary>
    public void SetProgressDungeonIndex()
    {
        var progress = Repository;
        int first = progress.ProgressDungeonIndex_World1;
        // The 0 must be caught before Within, which would let it pass as stage 0. Running this
        // again changes nothing: the last index stays the last index, and -1 stays -1.
        progress.ProgressDungeonIndex_World1 =
            first == 0 ? GameConsts.World1_LastDungeonIndex : Within(first, 0, GameConsts.World1_LastDungeonIndex);
        progress.ProgressDungeonIndex_World2 =
            Within(progress.ProgressDungeonIndex_World2, GameConsts.World2_StartDungeonIndex, GameConsts.World2_LastDungeonIndex);
        progress.ProgressDungeonIndex_World3 =
            Within(progress.ProgressDungeonIndex_World3, GameConsts.World3_StartDungeonIndex, GameConsts.World3_LastDungeonIndex);

        // Gives -1 for a world that is not reached yet and cuts off what lies beyond its end. With
        // a start of 10 and a last stage of 20, 9 becomes -1, 15 stays and 25 becomes 20.
        static int Within(int stage, int start, int last) => stage < start ? -1 : Math.Min(stage, last);
    }

    public void SetAccountID(string accountID) => Repository.accountID_ = accountID;
    public void SetNickname(string nickname) => Profile.Nickname = nickname;
    public void SetUserImage(int image) => Profile.Image = image;
    /// <summary>
    /// Changes the local profile only. SetLeaderHero is the call that asks the server.
    /// </summary>
    public void SetLeaderHeroId(long heroId) => Profile.HeroId = heroId;

    /// <summary>The name was made up by the server.</summary>
    public bool NeedToChangeNickname() => Nickname.StartsWith('_');
}
