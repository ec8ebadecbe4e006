using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>Picks the difficulty of a hero dungeon, a raid or a subjugation. Only a confirmed choice is announced.</summary>
[Template("uis/kor/lobby/common_contents_step_popup"), Window(eUIType.lobby_SelectDungeonDifficult)]
public partial class uSelectDungeonDifficult : UIBase, ILook
{
    private const int PowerText = 12101;
    private const float SceneHeight = 262;

    /// <summary>The light over the place of the hardest stage: the harder, the darker.</summary>
    private static readonly Color hardest = Color.Hex("8A6FC4");

    [Ui] private QelText recommandBattlePower_, dungeonDiffText_;
    [Ui] private Image dungeonIcon_, scene_, boss_;
    [Ui] private Button prev_, next_;
    [Ui] private uSelectDungeonDifficult_Slot[] diffSlotList_;
    [Ui] private SceneObject dropsPanel_;
    [Ui] private DropCards drops_;

    // The easiest has none.
    private readonly List<SwitchedEffect> glintList_ =
    [
        .. Enumerable
            .Range(0, (int)Dungeon.Difficulty.Max - 1)
            .Select(static step => new SwitchedEffect(GlintManager.eEffectTag.DungeonDiffStep_01 + step)),
    ];
    private DungeonType dungeonType_;
    private List<int> stages = [];
    private int selectDiff_;

    public uSelectDungeonDifficult() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() => Popup(PopupSize.Medium, Title("title"), OnClose,
        Layers(
                Place(Picture(out boss_).At(Alignment.LowerCenter, 0, 4, SceneHeight, SceneHeight)).Clipped(),
                Row(IconButton("back", OnPrevDiff).As(out prev_), Space(), IconButton("next", OnNextDiff).As(out next_)).Pad(14)
            )
            .Before(out scene_)
            .Height(SceneHeight),
        Row(
                Picture(out dungeonIcon_, "cup", 48),
                Heading(out dungeonDiffText_).Hug(),
                Space(),
                Label(out recommandBattlePower_).Hug()
            )
            .Pad(8, 0),
        Row(Several(out diffSlotList_, (int)Dungeon.Difficulty.Max)).Tight().Center(),
        Panel(Row(Note("StagePanel.drops").Width(74), Widget(out drops_).Grow())).Pad(14, 8).As(out dropsPanel_),
        Buttons(Button(OnChangeDiff, Texts.Ok).Main()));

    public override IEnumerator OnOpenUI(object? param)
    {
        dungeonType_ = param as DungeonType? ?? DungeonType.Hero;
        var logic = Dungeon.instance;
        (stages, selectDiff_) = dungeonType_ switch
        {
            DungeonType.Hero => (
                logic.GetHeroDungeonTableList(logic.HeroDungeonIndex < 1 ? logic.NextHeroDungeonIndex : logic.HeroDungeonIndex),
                (int)logic.HeroDungeonDifficulty
            ),
            _ => (RaidInfoHelper.GetDungeonIndexList(dungeonType_), RaidInfoHelper.GetSelectedDifficulty(dungeonType_)),
        };
        return base.OnOpenUI(param);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<SelectDungeonDifficulty>(OnSelectDungeonDifficulty);
        if (Content.instance.GetTownContentsTable(Dungeon.GetTownContentsOfDungeonType(dungeonType_)) is { Index: > 0 } content)
            Icon?.GetIcon(content.IconFolder, content.Icon, dungeonIcon_);
        Refresh();
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        glintList_.ForEach(step => step.Set(false, dungeonIcon_.Transform));
        base.OnHideUI();
    }

    public void OnPrevDiff() => SelectDungeonDifficulty.SelectDifficulty(selectDiff_ - 1);

    public void OnNextDiff() => SelectDungeonDifficulty.SelectDifficulty(selectDiff_ + 1);

    public void OnChangeDiff()
    {
        DungeonDifficulty.SetDifficulty(dungeonType_, selectDiff_);
        OnClose();
    }

    public void OnClose() => UIManager.CloseUI(this);

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    private void OnSelectDungeonDifficulty(SelectDungeonDifficulty chosen)
    {
        if (chosen.Difficulty < 0 || chosen.Difficulty >= stages.Count) return;
        selectDiff_ = chosen.Difficulty;
        Refresh();
    }

    private bool IsStepOpen(int difficulty) =>
        dungeonType_ != DungeonType.Raid || Raid.instance.SelectedTable is not { } boss || boss.IsOpen(difficulty, Raid.IsClearedDungeon);

    private void Refresh()
    {
        foreach (var (place, slot) in diffSlotList_.Index()) slot.Init(stages.ElementAtOrDefault(place), selectDiff_, IsStepOpen(place));
        foreach (var (place, step) in glintList_.Index()) step.Set(place == selectDiff_ - 1, dungeonIcon_.Transform);
        (prev_.Interactable, next_.Interactable) = (selectDiff_ > 0, selectDiff_ < stages.Count - 1);
        if (selectDiff_ >= stages.Count) return;
        var stage = DungeonTable.GetData(stages[selectDiff_]);
        Looks.ShowPlace(scene_, stage.DungeonResources, Looks.Undimmed, PictureKinds.LandmarkAtRight);
        scene_.Color = Color.Lerp(scene_.Color, hardest, (float)selectDiff_ / Math.Max(stages.Count - 1, 1));
        Looks.Show(boss_, PictureKinds.Whole.Of(new RaidBoss(stage).Unit.Skin));
        recommandBattlePower_.text = string.Format(PowerText.zorSystemString(), Utill.GetNumericString(stage.StandardBattlePower));
        // A guild raid pays when the whole raid is over.
        dropsPanel_.SetActive(dungeonType_ != DungeonType.Guild_Raid);
        drops_.Show(stage);
        dungeonDiffText_.text = Dungeon.GetDifficultyString(selectDiff_, false);
    }
}

[Template("uis/kor/lobby/common_contents_step_popup_slot")]
public partial class uSelectDungeonDifficult_Slot : QelScenelet, ILook
{
    [Ui] private SceneObject onObj_, lock_;
    [Ui] private QelText number_;
    [Ui] private Image ground_;

    private static readonly Color mild = Color.Hex("4C9A48"), fierce = Color.Hex("B8304A"), between = Color.Hex("C98A2C");

    private int diff_, selectedDiff_;

    Box ILook.Look() =>
        Row(Picture("skull", 28), Heading(out number_).Hug())
            .Gap(2)
            .On("dyed")
            .As(out ground_)
            .Center()
            .Width(60, 104)
            .Height(56)
            .OnClick(OnClick)
            .Over(new Box("ring") { FillsWidth = true, FillsHeight = true }.On("selected").As(out onObj_))
            .Over(Picture("lock", 22).As(out lock_), Alignment.LowerRight);

    /// <param name="dungeonIndex">0 hides it.</param>
    public void Init(int dungeonIndex, int selectedDiff, bool isOpen)
    {
        SceneObject.SetActive(dungeonIndex > 0);
        if (dungeonIndex < 1) return;
        (diff_, selectedDiff_) = (DungeonTable.GetData(dungeonIndex).DungeonGrade - 1, selectedDiff);
        (number_.text, number_.Color) = ($"{diff_ + 1}", isOpen ? Theme.Cream : Theme.Muted);
        float harder = 2f * diff_ / ((int)Dungeon.Difficulty.Max - 1);
        ground_.Color = harder < 1 ? Color.Lerp(mild, between, harder) : Color.Lerp(between, fierce, harder - 1);
        lock_.SetActive(!isOpen);
        onObj_.SetActive(diff_ == selectedDiff_);
    }

    public void OnClick()
    {
        if (diff_ != selectedDiff_) SelectDungeonDifficulty.SelectDifficulty(diff_);
    }
}
