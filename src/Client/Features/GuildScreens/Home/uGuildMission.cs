using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>The guild's mission: how far it is, and the rewards along the way.</summary>
public class uGuildMission : uFrameBase, ILook
{
    [Ui] private QelText missonTitle_, missonDesc_, collectValue_;
    [Ui] private Countdown remaining_;
    [Ui] private SceneObject timeObj_;
    [Ui] private List<Milestone> milestones_;
    [Ui] private UIProgressbar bar_;
    [Ui] private Transform rewardParents_;

    Box ILook.Look()
    {
        var track = Place(out rewardParents_).Height(Milestone.Height);
        foreach (var milestone in Several(out milestones_, GuildRules.Milestones))
            milestone.Element.Put(track.Element, Alignment.MiddleLeft, 0, 0, Milestone.Width, Milestone.Height);
        return Panel(
            Row(Column(Heading(out missonTitle_), Note(out missonDesc_)).Flush().Left().Grow(), Value(out collectValue_),
                TimeLeft(out remaining_).As(out timeObj_)),
            track, Gauge(out bar_));
    }

    public override void Show()
    {
        base.Show();
        Refresh();
    }

    public override void Refresh()
    {
        if (Guild.instance.MyGuildRecord is not { } guild) return;
        var row = GuildMissionTable.GetData(guild.MissionId);
        missonTitle_.SetMissionString(row.GMTitleName);
        missonDesc_.SetMissionString(row.GMDescribe);
        int top = Math.Max(1, row.NeedCount_Milestone.Max());
        (bar_.Value, collectValue_.text) = ((float)guild.MissionCount / top, $"{guild.MissionCount} / {top}");
        timeObj_.SetActive(guild.MissionEndTime > TimeHelper.GetUtcNow());
        if (timeObj_.ActiveSelf) remaining_.Until(guild.MissionEndTime, static () => Guild.RefreshMyGuildInfo());
        foreach (var (index, milestone) in milestones_.Index()) milestone.Set(row, index, (float)row.NeedCount_Milestone[index] / top);
    }

    public class Milestone : Component, ILook
    {
        public const float Width = 64, Height = 86;

        [Ui] private Transform rewardIconTransform_;
        [Ui] private QelText needCount_;
        [Ui] private SceneObject reddot_, taken_;
        private uItemCard? itemCard_;

        public int Index { get; private set; }
        public int ItemIndex { get; private set; }

        /// <summary>The player has taken it.</summary>
        public bool Reward => Guild.instance.MyGuildDetail is { } own && GuildRules.HasClaimed(own, Index);

        private bool IsClaimable =>
            Guild.instance is { MyGuildRecord: { } guild, MyUserRecord: { } member, MyGuildDetail: { } own }
            && GuildRules.MayClaim(guild, member.RegDate, own, Index);

        Box ILook.Look() => Column(
            Layers(Card(out rewardIconTransform_, Width)).Size(Width).WithDot(out reddot_).Over(Picture("check", 44).As(out taken_)),
            Label(out needCount_).Center()).Flush().Width(Width).Height(Height);

        /// <param name="along">Its place on the bar, from 0 to 1.</param>
        public void Set(GuildMissionTable mission, int index, float along)
        {
            (Index, ItemIndex, needCount_.text) = (index, mission.Reward_Milestone[index], $"{mission.NeedCount_Milestone[index]}");
            var rect = SceneObject.Rect;
            rect.AnchorMin = rect.AnchorMax = rect.Pivot = new(along, 0.5f);
            rect.AnchoredPosition = default;
            if (itemCard_ == null) itemCard_ = uItemCard.CreateUI(rewardIconTransform_, uItemCard.Size.Small)!;
            uItemCardFunc.InitItem(itemCard_, ItemIndex, mission.RewardCount_Milesone[index]);
            itemCard_.onClick_ = OnReward;
            ActiveCheck();
        }

        public void ActiveCheck()
        {
            var material = ResourcesManager.LoadMaterial(IsClaimable ? UIMaterials.Default : UIMaterials.Gray);
            foreach (var image in itemCard_!.GetComponentsInChildren<Image>(includeInactive: true)) image.Material = material;
            reddot_.SetActive(IsClaimable);
            taken_.SetActive(Reward);
        }

        public void OnReward()
        {
            if (IsClaimable) Guild.instance.RequestGuildMissionReward(Index, static () => Guild.RefreshMyGuildInfo());
            else ItemHelper.OnItemTooltip(ItemIndex, false);
        }
    }
}
