/*
 * Shows the guild's current mission as a bar with prizes along it. Refresh reads the mission's
 * table row and the guild's count, sets the bar, the text and the remaining time, and hands each
 * Milestone its index in the row. A Milestone then works out from the guild, the member and his
 * own detail whether its prize is reached, claimable or taken, and a click either claims it or
 * shows the item's tooltip.
 */
using System.Numerics;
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
        // The prizes stand in even steps, however far apart their numbers are.
        var prizes = Several(out milestones_, GuildRules.Milestones);
        // If there were five prizes, ShareOf would place them at 0.1, 0.3, 0.5, 0.7 and 0.9 of the
        // width.
        foreach (var (i, prize) in prizes.Index()) prize.At(new(ShareOf(i), 0.5f), Milestone.Width, Milestone.Height);
        var track = Place([Gauge(out bar_).Across(Milestone.Width, Milestone.MarkHeight), .. prizes])
            .As(out rewardParents_).Height(Milestone.Height);
        return Column(
            Row(Column(Heading(out missonTitle_), Note(out missonDesc_)).Flush().Left().Grow(), Value(out collectValue_),
                TimeLeft(out remaining_).As(out timeObj_)),
            track).Gap(14).On("window").Pad(18, 14);
    }

    public override void Show()
    {
        base.Show();
        Refresh();
    }

    public override void Refresh()
    {
        // Without a guild record the last state stays on screen.
        if (Guild.instance.MyGuildRecord is not { } guild) return;
        var row = GuildMissionTable.GetData(guild.MissionId);
        missonTitle_.SetMissionString(row.GMTitleName);
        missonDesc_.SetMissionString(row.GMDescribe);
        // The highest need is shown as the goal, and at least 1, so the text never reads "/ 0".
        int top = Math.Max(1, row.NeedCount_Milestone.Max());
        (bar_.Value, collectValue_.text) = (Along(row.NeedCount_Milestone, guild.MissionCount), $"{guild.MissionCount} / {top}");
        timeObj_.SetActive(guild.MissionEndTime > TimeHelper.GetUtcNow());
        // The countdown runs only for a mission that has not ended; when it runs out the guild is
        // read again.
        if (timeObj_.ActiveSelf) remaining_.Until(guild.MissionEndTime, static () => Guild.RefreshMyGuildInfo());
        // The milestone's place in the list is also its index in the row's needs, rewards and
        // reward counts, so each of these must have an entry for every milestone.
        foreach (var (index, milestone) in milestones_.Index()) milestone.Set(row, index, guild.MissionCount);
    }

    /// <summary>Where a prize stands on the bar; the last leaves room for its own half.</summary>
    private static float ShareOf(int milestone) => (milestone + 1f) / GuildRules.Milestones - 0.1f;

    /// <summary>How far the bar reaches: from prize to prize, and to its end with the last.</summary>
    private static float Along(IReadOnlyList<int> needed, int count)
    {
        // Counts the prizes already reached, which relies on the needs being in rising order.
        int next = 0;
        while (next < needed.Count && count >= needed[next]) next++;
        // With the last prize reached the bar is full, and there is no further need to read.
        if (next == needed.Count) return 1;
        int before = next == 0 ? 0 : needed[next - 1];
        float from = next == 0 ? 0 : ShareOf(next - 1);
        // With needs of 10 and 30, a count of 20 is halfway between the first two prizes, so with
        // five prizes the bar ends at 0.2, between 0.1 and 0.3. The loop stopped at a need above
        // the count, while the count is not below the previous need, so the divisor is above zero.
        return float.Lerp(from, ShareOf(next), (float)(count - before) / (needed[next] - before));
    }

    public class Milestone : Component, ILook
    {
        /// <summary>
        /// The height is 78 for the card, 28 for the mark and 22 for the number, 128 in all.
        /// </summary>
        public const float Width = 78, MarkHeight = 28, Height = Width + MarkHeight + 22;

        [Ui] private Transform rewardIconTransform_;
        [Ui] private QelText needCount_;
        [Ui] private SceneObject reddot_, taken_, glow_, light_;
        [Ui] private Image mark_;
        private uItemCard? itemCard_;
        private bool isReached;

        public int Index { get; private set; }
        public int ItemIndex { get; private set; }

        /// <summary>The player has taken it.</summary>
        public bool Reward => Guild.instance.MyGuildDetail is { } own && GuildRules.HasClaimed(own, Index);

        /// <summary>
        /// If the guild, the member or his detail is missing, nothing can be claimed. The date of
        /// joining is passed along, so a reached prize may still be refused.
        /// </summary>
        private bool IsClaimable =>
            Guild.instance is { MyGuildRecord: { } guild, MyUserRecord: { } member, MyGuildDetail: { } own }
            && GuildRules.MayClaim(guild, member.RegDate, own, Index);

        Box ILook.Look()
        {
            var edge = new Box("edge").Size(20).As(out Image rim).Over(new Box("mark").Size(13).As(out mark_));
            rim.Color = Theme.Ink;
            rim.Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(0, 0, MathF.PI / 4);
            rim.RaycastTarget = mark_.RaycastTarget = false;
            return Column(
                Layers(Place(Radiance.At(0, 0, 2.1f * Width)).As(out light_), Card(out rewardIconTransform_, Width))
                    .Size(Width)
                    .Over(new Box("reached").On("selected").Size(Width + 8).As(out glow_).Hidden())
                    .WithDot(out reddot_).Over(Picture("check", 50).As(out taken_)),
                Row(edge).Center().Height(MarkHeight),
                Label(out needCount_).Center()).Flush().Width(Width).Height(Height);
        }

        public void Set(GuildMissionTable mission, int index, int count)
        {
            int needed = mission.NeedCount_Milestone[index];
            (Index, ItemIndex, needCount_.text) = (index, mission.Reward_Milestone[index], $"{needed}");
            mark_.Color = count >= needed ? Theme.Cream : Theme.Muted;
            // The card is made once and refilled on later refreshes.
            if (itemCard_ == null) itemCard_ = uItemCard.CreateUI(rewardIconTransform_, uItemCard.Size.Small)!;
            uItemCardFunc.InitItem(itemCard_, ItemIndex, mission.RewardCount_Milesone[index]);
            itemCard_.onClick_ = OnReward;
            isReached = count >= needed;
            // This comes last, since it needs the index, the card and isReached from the lines
            // above.
            ActiveCheck();
        }

        /// <summary>Prizes that the guild has reached are in colour, also for those who have joined too late for them.</summary>
        public void ActiveCheck()
        {
            // A prize is in colour only between being reached and being taken; before and after
            // that it is gray.
            var material = ResourcesManager.LoadMaterial(isReached && !Reward ? UIMaterials.Default : UIMaterials.Gray);
            glow_.SetActive(IsClaimable);
            // Inactive images are included, so a part of the card that is shown later already has
            // the right material.
            foreach (var image in itemCard_!.GetComponentsInChildren<Image>(includeInactive: true)) image.Material = material;
            light_.SetActive(IsClaimable);
            reddot_.SetActive(IsClaimable);
            taken_.SetActive(Reward);
        }

        public void OnReward()
        {
            // Nothing is marked as taken here; the state changes when the guild is read again
            // after the answer. A prize that cannot be claimed shows its item instead.
            if (IsClaimable) Guild.instance.RequestGuildMissionReward(Index, static () => Guild.RefreshMyGuildInfo());
            else ItemHelper.OnItemTooltip(ItemIndex, false);
        }
    }
}
