using System.Collections;
using Halvex;
using Qel.Flags;
using Qel.Shared;
using QelNotify;
using Hero = Qel.Logics.Hero;
using Notification = Qel.Logics.Notification;
using User = Qel.Logics.User;

public static partial class ProtocolLobby
{
    private const int ChangeLeader = 1;

    public static IEnumerator RequestUserProfile(Coroutine task, long userID, Action<UserProfile>? profileCallback) =>
        Ask<PlayerInfoResp>(task, new PlayerInfoReq { PlayerId = userID }, answer =>
        {
            if (answer.Player is { } profile) UserProfileManager.instance!.ReceiveUserProfile(userID, profile, profileCallback);
        }, block: Block.Quiet);

    public static IEnumerator RequestUserProfiles(Coroutine task, List<long> userIDList, Action? profileCallback) =>
        Ask<PlayerInfoListResp>(task, new PlayerInfoListReq { UserIdList = userIDList }, answer =>
        {
            foreach (var profile in answer.UserProfileList ?? [])
                UserProfileManager.instance!.ReceiveUserProfile(profile.Id, profile, null);
            profileCallback?.Invoke();
        });

    public static IEnumerator RequestChangeGreetings(Coroutine task, string greetings, Action notSaved) =>
        Ask<GreetingsResp>(
            task,
            new GreetingsReq { Greetings = greetings },
            _ => User.instance.Greetings = greetings,
            refused: _ => notSaved(),
            missing: notSaved
        );

    /// <summary>Kind 1 makes the hero with that id the leader, any other kind changes the nickname. The change shows at once and goes if
    /// the server doesn't take it.</summary>
    public static IEnumerator UserProfileChange(Coroutine task, int type, object data, Action<PlayerInfoSetResp>? callBack)
    {
        if (ChangeProfile(type, data) is not { } undo) return Nothing();
        return Ask<PlayerInfoSetResp>(task, new PlayerInfoSetReq { Player = User.instance.Profile, Type = type }, answer =>
        {
            callBack?.Invoke(answer);
            UserInfo_Change.TempInstance.BroadCast();
        }, refused: answer =>
        {
            undo();
            callBack?.Invoke(answer);
        }, missing: undo);
    }

    public static IEnumerator ChangeNickname(Coroutine task, string newNickname, Action? success, Action? refused = null) =>
        Ask<NameChangeResp>(task, new NameChangeReq { OriginName = User.instance.Nickname, NewName = newNickname }, _ =>
        {
            User.instance.SetNickname(newNickname);
            UserInfo_Change.TempInstance.BroadCast();
            success?.Invoke();
        }, _ => refused?.Invoke());

    public static IEnumerator GetNicknameHistory(Coroutine task, long userId, Action<NameChangeLogResp>? callBack) =>
        Ask<NameChangeLogResp>(task, new NameChangeLogReq { TargetUserId = userId }, answer => callBack?.Invoke(answer));

    public static IEnumerator RequestAlramStatistics(Coroutine task, bool isLogin, Action? callback)
    {
        return Ask<GetAlramStatisticsResp>(task, new GetAlramStatisticsReq(), answer =>
        {
            Notification.instance.ResponseAlramStatistic(answer);
            callback?.Invoke();
        }, after: Done, missing: Done, block: Block.None, quietly: true);

        void Done()
        {
            if (isLogin) LoginProcessing.On(LoginProcessing.eProcess.town_noticheck);
        }
    }

    public static IEnumerator RequestUIMoveNoti(Coroutine task, string prevUI, string nextUI, int stayTime)
    {
        yield return Send<UIMoveNotiResp>(
            task,
            new UIMoveNotiReq
            {
                PrevUIName = prevUI,
                NextUIName = nextUI,
                StayTime = stayTime,
            },
            Block.None
        );
        QelDebug.Log(NobodyWaits);
    }

    /// <summary>Gives what takes the change back, or nothing when there is no such hero.</summary>
    private static Action? ChangeProfile(int type, object data)
    {
        var user = User.instance;
        if (type != ChangeLeader)
        {
            string nickname = user.Nickname;
            user.SetNickname(data.ToString() ?? "");
            QelDebug.Log($"RequestUserProfileChange - ({type}, NickName: {user.Nickname})");
            return () => user.SetNickname(nickname);
        }
        if (Hero.instance.GetHero((long)data) is not { } hero)
        {
            QelDebug.LogError($"Cannot find hero (HeroID: {data}");
            return null;
        }
        var (leader, image) = (user.LeaderHeroId, user.UserImage);
        user.SetLeaderHeroId(hero.HeroId);
        user.SetUserImage(hero.Skin);
        QelDebug.Log($"RequestUserProfileChange ({type}, HeroID: {hero.HeroId})");
        return () =>
        {
            user.SetLeaderHeroId(leader);
            user.SetUserImage(image);
        };
    }
}
