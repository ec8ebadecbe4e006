/*
 * Lists the monsters of a group with their counts and effects, and sums what has been learned in
 * the three tiles above. Init fills the list through the menu; ShowLearned then sets dots, slots
 * and sums, at once or after the monster catalog has been fetched. Recording runs from a slot's
 * OnLearninngClick through a request to Recorded, which lowers the count, redraws the slot and has
 * the page sum again.
 */
using Host;
using Qel;
using Qel.Helpers;
using Qel.Shared;
using static HeroScreens;
using static Kit;
using HeroHelper = Qel.Helpers.HeroHelper;
using HeroLogic = Qel.Logics.Hero;
using UIEffect = GlintManager.eEffectTag;

/// <summary>The monsters, how often each was beaten, and what the order has learned from them.</summary>
[Template("uis/kor/lobby/illustratedbook_learningbook")]
public class uIllustratedBook_LearningBook : uIllustratedBook_BaseUI, ILook
{
    [Ui] private InfiniteScroll<uIllustratedBook_LearningBook_Slot> slotScroll_;
    [Ui] private QelText attack_, defence_, hp_;

    private List<UnitTable> currentHeroList = [];

    Box ILook.Look() =>
        Column(
            Row(
                Tile("sword", out attack_, "HeroInfo.attack"),
                Tile("shield", out defence_, "HeroInfo.defence"),
                Tile("heart", out hp_, "HeroInfo.hp")
            ),
            ListOf(out slotScroll_)
        );

    /// <summary>
    /// Units whose HeroInfo is -1 are left out. The list and the menu's dots both use this, so a
    /// dot cannot stand for a monster that its group does not list.
    /// </summary>
    private static IEnumerable<UnitTable> MonstersOf(int group) =>
        UnitTable.table_.Values.Where(unit => unit.HeroInfo != -1 && IsIn(unit, group));

    public override void Init(BookMenu menu, int tapNumber, int scrollPos)
    {
        // Fills the list at once, perhaps before the catalog is there; ShowLearned refreshes the
        // slots later. The wanted group is 0 whatever tapNumber says.
        menu.Show([.. GroupsOf(MonsterGroup).Select(static group => (group.Index, group.GroupName.zorLevelString()))], 0, OnMenuClick);
        // The catalog is requested only while RefreashCatalogMonster is true; otherwise the data
        // at hand is shown.
        if (HeroLogic.instance.RefreashCatalogMonster) ClientCoroutine.Start(ProtocolLobby.RequestMonsterCatalog, (Action)ShowLearned);
        else ShowLearned();

        void ShowLearned()
        {
            // The answer may come after the page has been destroyed.
            if (this == null) return;
            menu.SetNotifications(eNotificationType.Book_LearningRewardSlot, MonstersOf);
            slotScroll_.Refresh();
            SetEffectListInfo();
        }
    }

    private void OnMenuClick(int index)
    {
        currentHeroList = [.. MonstersOf(index)];
        Fill(slotScroll_, currentHeroList.Count, OnCallback_ScrollItemSetup);
    }

    private void OnCallback_ScrollItemSetup(int index, uIllustratedBook_LearningBook_Slot slot)
    {
        if (index < currentHeroList.Count) slot.Init(currentHeroList[index], this);
    }

    public void SetEffectListInfo()
    {
        // Skills with the same Id are joined before their value is worked out: levels 2 and 3 of
        // one skill count as a single skill of level 5. Adding the values of single levels instead
        // could give another sum.
        var learned = LearningBooks
            .SkillsOf(HeroLogic.instance.GetCatalogMonsterList())
            .GroupBy(static skill => skill.Id)
            .Select(static same =>
                (Hit: SkillHelper.GetSkillHitTable(SkillTable.GetData(same.Key).SkillHit01), Level: same.Sum(static skill => skill.Level))
            )
            .ToList();
        (attack_.text, defence_.text, hp_.text) = (Sum(StatusType.Attack), Sum(StatusType.Defence), Sum(StatusType.HP));

        // A skill without a hit row compares unequal to each type and drops out, which is why Hit
        // can be used without a check below. If nothing matches, the sum is 0.
        string Sum(StatusType type) =>
            "+"
            + Number(
                learned
                    .Where(skill => skill.Hit?.eStatusType == type)
                    .Sum(static skill => Utill.GetSkillHitBaseValue(skill.Hit!, skill.Level, 1))
            );
    }
}

public class uIllustratedBook_LearningBook_Slot : Component, ILook
{
    private const int StepText = 3788;

    [Ui] private uItemCard heroSlot_;
    [Ui] private QelText name_, title_, count_, progressText_, skillDesc_, skillNextDesc_;
    [Ui] private UIProgressbar progress_;
    [Ui] private Button learningBtn_;
    [Ui] private uNotification notification_;

    /// <summary>
    /// Both fields are empty until Init has run, and the button handlers rely on them.
    /// </summary>
    private uIllustratedBook_LearningBook page = null!;
    private UnitTable unit_ = null!;
    private ZORGlint? effect_;

    Box ILook.Look() =>
        Strip(
                Widget(out heroSlot_).Size(88),
                Column(
                        Row(Value(out name_).Grow(), Label(out title_).Tint(Theme.Gold)),
                        Row(Gauge(out progress_).Over(Label(out progressText_).Center().Edged()), Label(out count_))
                    )
                    .Tight()
                    .Width(330)
                    .Left(),
                Column(Label(out skillDesc_), Note(out skillNextDesc_)).Tight().Left().Grow(),
                IconButton("map", OnShortcutPopup),
                Button(OnLearninngClick, "HeroInfo.record").Main().As(out learningBtn_).WithDot(out notification_)
            )
            .Height(108);

    public void Init(UnitTable unit, uIllustratedBook_LearningBook book)
    {
        (unit_, page) = (unit, book);
        var entry = HeroLogic.instance.GetCatalogMonster(unit.Index);
        // A monster that is not in the catalog counts as never beaten, at rank 0.
        int count = entry?.Count ?? 0, rank = entry?.Rank ?? 0;
        if (LearningBooks.Step(unit.HeroInfo, rank) is not { } current) return;
        // No further step means the highest rank. The slot then shows the text for the maximum, a
        // full gauge and no second effect, and the record button is hidden.
        var next = LearningBooks.Step(unit.HeroInfo, rank + 1);
        heroSlot_.SetMonsterReset();
        heroSlot_.SetHeroPortrait(UnitSkinTable.GetData(unit.Skin).Icon);
        heroSlot_.SetHeroBattleType(unit.eBattleType);
        heroSlot_.SetTier(unit.Tier, false);
        heroSlot_.SetLearningBookObject(true);
        name_.SetLevelString(unit.Name);
        // Ranks count from 0 but are shown from 1.
        title_.SetSystemString(StepText, rank + 1);
        // The count is coloured only when it exceeds the need: with an InfoValue of 50, a count of
        // 60 is coloured and 50 is not, though both allow recording.
        count_.text = next is null ? MaxText.zorSystemString()
            : count > current.InfoValue ? $"<color=#FC474F>{count}</color>/{current.InfoValue}" : $"{count}/{current.InfoValue}";
        // The cast keeps the fraction, and Min stops the gauge at full. With an InfoValue of 50, a
        // count of 30 gives 0.6 and the text 60.00%, while 60 gives 1.
        progress_.Value = next is null ? 1 : Math.Min(1, (float)count / current.InfoValue);
        progressText_.text = next is null ? "" : $"{progress_.Value * 100:F2}%";
        (skillDesc_.text, skillNextDesc_.text) = (EffectOf(current), next is null ? "" : $"→ {EffectOf(next)}");
        learningBtn_.SceneObject.SetActive(next is not null);
        learningBtn_.Interactable = count >= current.InfoValue;
        notification_.SetCheckData(eNotificationType.Book_LearningRewardSlot, unit.Index);
    }

    /// <summary>
    /// InfoStep is handed on to the description beside the skill's hit. A step whose InfoEffect has
    /// no skill row yields an empty text.
    /// </summary>
    private static string EffectOf(UnitInfoTable step) =>
        SkillTable.table_.FindData(step.InfoEffect) is { } skill ? Utill.GetSkillDesc(skill.SkillHit01, step.InfoStep, 1) : "";

    public void OnShortcutPopup() => Open<uDungeonShortcutPopup>(eUIType.lobby_DungeonShortcutPopup, popup => popup.Init(unit_.Index));

    public void OnLearninngClick()
    {
        // Entry and step are looked up at the touch and kept for Recorded. Without either of them
        // nothing is sent.
        if (
            HeroLogic.instance.GetCatalogMonster(unit_.Index) is not { } entry
            || LearningBooks.Step(unit_.HeroInfo, entry.Rank) is not { } step
        )
            return;
        // Must be read before the request, as the popup at the end compares it with the value
        // afterwards.
        int before = (int)HeroHelper.GetAccountBattlePoint();
        ClientCoroutine.Start(ProtocolLobby.RequestMonsterCatalogRankUp, unit_.Index, (int)entry.Rank, (Action)Recorded);

        void Recorded()
        {
            // Takes off the cost of the step that was current at the touch; what is left counts
            // towards the next one. A count of 60 at a cost of 50 leaves 10.
            entry.Count -= step.InfoValue;
            // Reads rank and count from the catalog again, so it has to follow the subtraction.
            // The page's sums are worked out from the catalog as well.
            Init(unit_, page);
            page.SetEffectListInfo();
            QelUISoundPlayer.LoadAndPlaySound(eUISound.LearningBook_Record);
            PlayAt(heroSlot_.Transform, UIEffect.LearningBook_Record, ref effect_);
            // Two kinds are told: this one is used by the dot in the popup, the next by the dots
            // of the menu and the slots.
            Qel.Logics.Notification.BroadNotificationUpdate(eNotificationType.Book_LearningReward);
            Qel.Logics.Notification.BroadNotificationUpdate(eNotificationType.Book_LearningRewardSlot);
            uHeroBattlePowerChangePopup.ShowAccountChangePopup(before, (int)HeroHelper.GetAccountBattlePoint());
        }
    }
}
