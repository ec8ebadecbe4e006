using Halvex;
using Host;
using Qel.Logics;
using Qel.Objects;
using Qel.Shared;
using QelNotify;
using static Kit;

/// <summary>On the loading screen of a battle with others: who is how far.</summary>
[Template("uis/kor/common/contents_loading")]
public partial class uContentsLoading : QelScenelet, ILook
{
    /// <summary>The part of the scene's progress in which a battle is loaded.</summary>
    private const float From = 0.6f, Span = 0.3f;

    /// <summary>The panel lies above the tip and the bar.</summary>
    private const float Foot = 118;

    [Ui] private List<ContentsInfo> contentsInfo;

    private ContentsInfo? currentContents;
    private int loading;

    /// <summary>The places for the players of some kinds of battle.</summary>
    public class ContentsInfo
    {
        [Set] public List<DungeonType> dungeontTypeList = [];
        [Ui] public SceneObject BG;
        [Ui] public List<uContentsLoadingSlot> slotList;

        public void Show(bool show) => BG.SetActive(show);

        public void SetPlayers(IReadOnlyList<BattlePlayer> players)
        {
            if (slotList is not [var first, ..]) return;
            while (slotList.Count < players.Count) slotList.Add(first.SceneObject.Copy(BG).GetComponent<uContentsLoadingSlot>()!);
            foreach (var (i, slot) in slotList.Index())
            {
                slot.SceneObject.SetActive(i < players.Count);
                if (i < players.Count) slot.Init(players[i]);
            }
        }

        public void SetProgress(long userID, int progress)
        {
            foreach (var slot in slotList.Where(slot => slot.UserID == userID)) slot.SetProgress(progress);
        }
    }

    public void OnShowUI()
    {
        OnHideUI();
        (currentContents, loading) = (null, 0);
        var players = Battle.instance.Players;
        foreach (var layout in contentsInfo)
        {
            bool fits = players.Count > 1 && layout.dungeontTypeList.Contains(Dungeon.instance.BattleDungeonType);
            layout.Show(fits);
            if (fits) (currentContents = layout).SetPlayers(players);
        }
        if (currentContents == null) return;
        SceneObject.SetActive(true);
        Listen<SceneLoading>(OnSceneLoading);
        // Nobody reports for those whom another member will drive.
        foreach (var absent in players.Where(static player => !player.IsConnected)) currentContents.SetProgress(absent.UserID, 100);
        if (NetDevice.instance is not { } net) return;
        if (Multiplay.NewNetworkServer) net.MultiplayClient.Bind(new MultiplayLoadingInfoBroad(), OnMultiplayLoadingBroad);
        else net.SessionClient.Bind(new UserPartyLoadingInfoNoti(), OnUserPartyLoadingInfo);
    }

    public void OnHideUI()
    {
        ListenNoMore();
        SceneObject.SetActive(false);
        if (NetDevice.instance is not { } net) return;
        net.MultiplayClient.Unbind(new MultiplayLoadingInfoBroad(), OnMultiplayLoadingBroad);
        net.SessionClient.Unbind(new UserPartyLoadingInfoNoti(), OnUserPartyLoadingInfo);
    }

    public void OnSceneLoading(SceneLoading news)
    {
        int percent = (int)((news.progress_ - From) / Span * 100);
        if (news.progress_ < From || percent == loading) return;
        loading = percent + 1;
        if (news.notiType_ != SceneLoading.eNotiType.Progress) return;
        var (me, party) = (Qel.Logics.User.MyId, Battle.instance.PartyID);
        if (Multiplay.NewNetworkServer) new MultiplayLoadingInfoReq { UserId = me, PartyId = party, LoadingPercent = loading }.Post();
        else new UserPartyLoadingInfoReq { UserId = me, PartyId = party, LoadingPercent = loading }.Post();
    }

    public void OnMultiplayLoadingBroad(MultiplayLoadingInfoBroad news) =>
        currentContents?.SetProgress(news.ChangedUserId, news.LoadingPercent);

    public void OnUserPartyLoadingInfo(UserPartyLoadingInfoNoti news) => currentContents?.SetProgress(news.SendUserId, news.LoadingPercent);

    Box ILook.Look()
    {
        var layout = new ContentsInfo
        {
            dungeontTypeList = [DungeonType.Raid, DungeonType.Guild_Raid, DungeonType.Competition, DungeonType.DeathMatch],
        };
        contentsInfo = [layout];
        return OpenPage(
            Space(),
            Row(Several(out layout.slotList, MultiPlayConst.RaidMemberCount)).Center().As(out layout.BG),
            Row().Height(Foot)
        );
    }
}

[Template("uis/kor/common/contents_loading_slot")]
public class uContentsLoadingSlot : QelScenelet, ILook
{
    private const int LevelText = 4021;

    [Ui] private QelText name, level, percent;
    [Ui] private UIProgressbar progress;
    [Ui] private Image hero, home;

    private BattlePlayer? player;

    public long UserID => player?.UserID ?? 0;

    public void Init(BattlePlayer player)
    {
        this.player = player;
        name.text = player.UserProfile.Nickname.AsPlain();
        level.text = string.Format(LevelText.zorLoginString(), player.UserProfile.Level);
        hero.ShowPicture(player.UserProfile.Image > 0 ? PictureKinds.Standing.Of(player.UserProfile.Image) : null);
        home.ShowHome(UnitSkinTable.GetData(player.UserProfile.Image).Unit, PictureKinds.TallLandmark);
        SetProgress(0);
    }

    public void SetProgress(int percent)
    {
        if (percent < 0) return;
        percent = Math.Min(percent, 100);
        this.percent.text = $"{percent}%";
        progress.Value = percent * 0.01f;
    }

    Box ILook.Look() => Column(
        Layers(
                Place(
                        ShopLooks.Shadow().At(Alignment.LowerCenter, 0, 6, 190, 40),
                        Picture(out hero).At(Alignment.LowerCenter, 0, 10, 186, 270)
                    )
                    .Clipped()
            )
            .On("well")
            .Before(out home)
            .Height(296),
        Row(Note(out level).Tint(Theme.Gold), Label(out name).Left().Grow(), Value(out percent).Right()),
        Gauge(out progress)).Tight().On("glass").Pad(14, 10).Width(250);
}
