using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using QelMessenger;
using QelNotify;
using QelNotify.Lobby;
using static Kit;

/// <summary>A label over the entry of the world raid or the guild raid: it rests, or is under way.</summary>
public class uCheckContentStatus : QelScenelet, ILook
{
    [Set] public TownContents townContentsType_;
    [Ui] public SceneObject? checkContentStatus_;
    [Ui] public QelText? checkContentStatusText_;

    public void Show(TownContents content)
    {
        townContentsType_ = content;
        CheckContentStatus();
    }

    public void CheckContentStatus()
    {
        if (checkContentStatus_ == null || checkContentStatusText_ == null) return;
        int text = 0;
        if (townContentsType_ == TownContents.WorldRaid && WorldRaid.instance.CheckContentEnable(true, true, false))
        {
            // Nothing is known of the season yet.
            if (WorldRaid.instance.onSeason_ == -1) WorldRaid.instance.RequestWorldRaidSeason(true, true, false, OnSeason, false);
            else if (!WorldRaid.instance.IsOnSeason()) text = Texts.CountingRewards;
        }
        else if (
            townContentsType_ == TownContents.GuildRaid
            && Guild.instance.MyGuildRecord is not null
            && ContentHelper.IsOpenContents(TownContents.GuildRaid, false)
        )
            text = GuildRaid.instance.eGuildRaidStatus == GuildRaid.GuildRaidStatus.GuildRaid_Progress ? Texts.UnderWay : Texts.Waiting;
        Show(text);
    }

    protected override void OnEnabled()
    {
        GuildRaidEvent.Regist(OnGuildRaid);
        WorldRaidSeasonInfo.Regist(OnWorldRaid);
        CheckContentStatus();
    }

    protected override void OnDisabled()
    {
        GuildRaidEvent.UnRegist(OnGuildRaid);
        WorldRaidSeasonInfo.UnRegist(OnWorldRaid);
    }

    private void OnSeason(bool known)
    {
        if (known && !WorldRaid.instance.IsOnSeason()) Show(Texts.CountingRewards);
    }

    private void Show(int text)
    {
        if (checkContentStatus_ == null || checkContentStatusText_ == null) return;
        checkContentStatus_.SetActive(text != 0);
        checkContentStatusText_.text = text == 0 ? "" : text.zorSystemString();
    }

    private void OnGuildRaid(IMessenger message)
    {
        if (
            townContentsType_ == TownContents.GuildRaid
            && message is GuildRaidEvent { eventType: not GuildRaidEvent.EventType.RefeshBossHP }
        )
            CheckContentStatus();
    }

    private void OnWorldRaid(IMessenger message)
    {
        if (message is WorldRaidSeasonInfo { eSeasonType: not WorldRaidSeasonInfo.SeasonType.None }) CheckContentStatus();
    }

    Box ILook.Look() =>
        Row(
            Space(),
            Row(Label(out checkContentStatusText_).Sized(Letters.Small).Edged()).On("pill").Pad(10, 2).Hug().As(out checkContentStatus_)
        );
}
