/*
 * Lists the normal stages in whose drop table a given monster stands, beside a picture of that
 * monster. Init searches the tables, shows the monster and sets up the scroll, and Refreash fits
 * the scroll to the result or shows the empty note. The scroll fills its lines through a callback
 * that reads monsterIndex_ and dungeonList_, so both must be set before. A line's button closes
 * the open windows and goes to the battle entry view, or to the chapter map if the stage can't be
 * entered yet.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>The stages of the story in which a monster of the learning book is met.</summary>
[Template("uis/kor/lobby/popup_learningbook"), Window(eUIType.lobby_DungeonShortcutPopup)]
public partial class uDungeonShortcutPopup : UIBase, ILook
{
    [Ui] private InfiniteScroll<uDungeonShortcutPopup_DungeonSlot> slotScroll_;
    [Ui] private SceneObject empty_;
    [Ui] private FeaturedFighter wanted_;

    /// <summary>
    /// Stage indices in the order of DungeonTable; the position of a line in the scroll is the
    /// position here.
    /// </summary>
    private List<int> dungeonList_ = [];
    private int monsterIndex_;

    public uDungeonShortcutPopup() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() => Popup(PopupSize.Wide, Title("title"), OnClosePopup,
        Row(Widget(out wanted_).Covered(Cover(OnWanted)), ListOf(out slotScroll_).OrEmpty(out empty_, "none", "map")));

    public void Init(int monsterIndex)
    {
        monsterIndex_ = monsterIndex;
        // A stage whose Droplink has no row gives null, and the comparison with true turns that
        // into a plain no, so it is left out.
        dungeonList_ =
        [
            .. DungeonTable
                .table_.Values.Where(stage =>
                    stage.eDungeonType == DungeonType.Normal
                    && DungeonDropTable.table_.FindData(stage.Droplink)?.Monsters().Contains(monsterIndex) == true
                )
                .Select(static stage => stage.Index),
        ];
        // The monster stands before the scenery of the first stage found. Without any stage there
        // is no home, and null is passed on.
        string? home = dungeonList_.Count > 0 ? DungeonTable.GetData(dungeonList_[0]).DungeonResources : null;
        wanted_.ShowWhole(monsterIndex, home);
        // Has to precede Refreash, which sets the size and thereby calls for lines.
        slotScroll_.Setup(OnCallback_ScrollItemSetup);
        Refreash();
    }

    public void OnCallback_ScrollItemSetup(int index, uDungeonShortcutPopup_DungeonSlot slot) =>
        slot.Init(monsterIndex_, dungeonList_[index]);

    public void Refreash()
    {
        slotScroll_.Clear();
        slotScroll_.SetScrollSize(dungeonList_.Count, false);
        slotScroll_.SetScrollPosition(0);
        // The note and the lines exclude each other: it appears only when the search found
        // nothing.
        empty_.SetActive(dungeonList_.Count == 0);
    }

    /// <summary>A touch of the monster tells more about it.</summary>
    public void OnWanted() =>
        uTooltipPopup.OpenUI(uTooltipPopup.MakeTooltipPopupData(uTooltipPopup.eTooltipContentsType.UnitInfo, monsterIndex_, 1, 1), false);

    public void OnClosePopup() => UIManager.CloseUI(this);

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClosePopup();
        return eUIBackProcess.done;
    }
}

/// <summary>
/// One line of the list. Init sets each text, the colour and the button's tone anew, so nothing of
/// a stage shown before stays behind when a line is used again.
/// </summary>
public class uDungeonShortcutPopup_DungeonSlot : Component, ILook
{
    private const float PictureWidth = 148;

    [Ui] private Image scene_;
    [Ui] private QelText episodeName_, dungeonName_, power_, energy_;
    [Ui] private StageStars stars_;
    [Ui] private Button way_;

    private int dungeonIndex_;

    Box ILook.Look() =>
        Strip(
                Scene(out scene_, PictureWidth),
                Column(
                        Value(out dungeonName_).Tint(Theme.Gold),
                        Row(Widget(out stars_), Note(out episodeName_)),
                        Row(Picture("sword", 22), Label(out power_), Picture("bolt", 22), Label(out energy_)).Tight()
                    )
                    .Flush()
                    .Left()
                    .Grow(),
                Button(OnBtnClick).As(out way_)
            )
            .Pad(8, 5)
            .Height(95);

    public void Init(int monsterIndex, int dungeonIndex)
    {
        dungeonIndex_ = dungeonIndex;
        var stage = DungeonTable.GetData(dungeonIndex);
        // Depends on the monster as well as the stage, which is why Init is given both.
        scene_.Sprite = IconAtlases.Beside(stage, monsterIndex);
        stars_.Show(dungeonIndex);
        power_.text = Utill.GetNumericString(stage.StandardBattlePower);
        power_.Color = PowerCheck.ColorOf(DungeonType.Normal, stage.StandardBattlePower);
        energy_.text = $"{stage.NeedEnergy}";
        // Tells beforehand where the button leads: Second goes to the entry view, Neutral to the
        // map. OnBtnClick makes the same check.
        Theme.Dress(way_, Dungeon.CheckDungeonEntrance(dungeonIndex, false) ? ButtonTone.Second : ButtonTone.Neutral);
        episodeName_.text = $"[{StageTexts.World(Common.GetDungeonWorld(dungeonIndex))}]";
        // DungeonGrade counts from 1 but the difficulty names from 0, so grade 1 asks for name 0.
        dungeonName_.text =
            $"[{Dungeon.GetDifficultyString(stage.DungeonGrade - 1, false)}] {StageTexts.Number(dungeonIndex)} {StageTexts.Name(dungeonIndex)}";
    }

    /// <summary>A stage that isn't open yet is shown on the map.</summary>
    public void OnBtnClick()
    {
        Qel.Flag.On(eFlag.chapter_entering);
        QelNotify.CloseCommonChatUI.TempInstance.BroadCast();
        // The last of these is the window that this line belongs to, so what follows runs after
        // its closing and needs only dungeonIndex_.
        foreach (
            var window in (ReadOnlySpan<eUIType>)
                [eUIType.lobby_Illustratedbook, eUIType.lobby_IllustratedbookPopup, eUIType.lobby_DungeonShortcutPopup]
        )
            UIManager.CloseUI(window);
        UIManager.CloseUIAll(eUILayer.layer_popup);
        // Asked again at the click instead of relying on the tone, which shows how things stood
        // when the line was filled. For a closed stage the index travels with the change of view,
        // so that the map can show it.
        if (Dungeon.CheckDungeonEntrance(dungeonIndex_, false))
            uChapterMap_New.GoToEntry(dungeonIndex_);
        else
            Qel.Scene.SceneManager.instance!.currentScene!.ChangeView(
                eMainViewType.ChapterView,
                false,
                false,
                new Dungeon.SelectDungeonData(dungeonIndex_)
            );
    }
}
