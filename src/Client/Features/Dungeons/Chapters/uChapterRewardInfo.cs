/*
 * Lists the stages of one chapter with their drops, under tabs for chapter and difficulty. world_,
 * chapter_ and grade_ hold the choice; Refresh turns them into the stage list and the set of items
 * that all its stages drop, then resizes the scroll, whose lines read both. Init has to come
 * first, since it gives the scroll the callback that fills a line. Each line shows its own drops
 * before the common ones, and its button takes the player to the battle entry view, moving the map
 * along if there is one.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>What the stages of a chapter can drop, with a way to each.</summary>
[Template("uis/kor/lobby/chapterrewardinfo_popup"), Window(eUIType.lobby_ChapterRewardInfo)]
public partial class uChapterRewardInfo : UIBase, ILook
{
    private const int MaxAdventureChapter = Dungeon.ChapterNumEnd;
    private const float TabHeight = 57, WordsShare = 0.72f, LandmarkAbove = -0.3f;

    [Ui] private InfiniteScroll<uChapterRewardInfo_StageSlot> uiStageList_;
    [Ui] private List<Toggle> chapterToggles_, difficultyToggles_;
    [Ui] private Image[] lands_;
    [Ui] private QelText[] chapterStars_;

    /// <summary>
    /// everywhere_ holds the items found in each stage of listDungeonIndex_. They are computed
    /// together in Refresh and must stay a pair.
    /// </summary>
    private int[] listDungeonIndex_ = [], everywhere_ = [];
    /// <summary>
    /// World and chapter count from 1, but the grade from 0, so only the chapter is shifted by one
    /// against its tab.
    /// </summary>
    private int world_ = 1, grade_, chapter_ = 1;

    public uChapterRewardInfo() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() => Popup(PopupSize.Full, Title("title"), OnClose,
        Row(
            ChapterTabs().Width(178),
            TabbedList(Tabs(out difficultyToggles_, OnDifficulty, [Texts.FirstDifficulty, 3082, 3083, 3084]), ListOf(out uiStageList_))));

    /// <summary>Tabs with the stars that the player has won in each chapter, beside what its land is known by.</summary>
    private Box ChapterTabs()
    {
        var tabs = Tabs(
                out chapterToggles_,
                OnChapterTab,
                [.. Enumerable.Repeat<Words>(StageTexts.ChapterText, MaxAdventureChapter)],
                down: true
            )
            .Tight();
        (lands_, chapterStars_) = (new Image[MaxAdventureChapter], new QelText[MaxAdventureChapter]);
        // Tabs are built once for the highest number of chapters; SetChapterToggles later hides
        // those that a world lacks.
        foreach (var (i, tab) in chapterToggles_.Index())
        {
            var land = new SceneObject("land", tab.SceneObject, ui: true);
            land.Rect.Fill(3);
            // Siblings are drawn in order, so the land has to be first to lie behind the labels.
            land.Transform.SetAsFirstSibling();
            // It takes no raycasts, which leaves the clicks to the tab.
            var picture = land.AddComponent<CoverImage>();
            (picture.RaycastTarget, picture.Upwards, lands_[i]) = (false, LandmarkAbove, picture);
            var dusk = new SceneObject("dusk", land, ui: true);
            dusk.Rect.Fill();
            // Narrows the filled panel to the left 0.72 of the tab, so the words stand on dark
            // ground and the landmark at the right stays visible. It must follow Fill, which sets
            // the anchors.
            dusk.Rect.AnchorMax = new(WordsShare, 1);
            Looks.Panel(dusk, "stripe-left").Color = Theme.Ink with { A = 0.85f };
            var wish = tab.GetComponent<LayoutElement>()!;
            wish.MinHeight = wish.PreferredHeight = TabHeight;
            // The chosen one has a frame instead of a ground, which would hide its land.
            ((Image)tab.Mark!).Sprite = "panel/selected";
            // Inactive labels are included, so that a label shown only in another state of the tab
            // looks the same.
            foreach (var label in tab.GetComponentsInChildren<Text>(includeInactive: true))
            {
                (Looks.Edge(label).Color, label.Alignment) = (Theme.Cream, Alignment.UpperLeft);
                label.Rect.Fill(10);
            }
            var stars = new SceneObject("stars", tab.SceneObject, ui: true);
            // Has the same inset as the label above: the chapter's name takes the upper left
            // corner and the stars the lower left.
            stars.Rect.Fill(10);
            chapterStars_[i] = Looks.Edge(
                Looks.Write(stars.AddComponent<QelText>(), TextRole.Label, 16, Alignment.LowerLeft, Theme.Gold)
            );
            chapterStars_[i].RaycastTarget = false;
        }
        return tabs;
    }

    public void Init(int world, int chapter, int grade)
    {
        (world_, chapter_, grade_) = (world, chapter, grade);
        // The callback reads the fields when a line is filled, so Refresh can replace both arrays
        // without another Setup.
        uiStageList_.Setup((index, line) => line.Init(listDungeonIndex_[index], everywhere_));
        // Grades count from 0, so the highest grade itself still has a tab: a highest grade of 2
        // leaves tabs 0, 1 and 2.
        foreach (var (index, toggle) in difficultyToggles_.Index()) toggle.SceneObject.SetActive(index <= Common.GetMaxGrade(world));
        SetChapterToggles();
        chapterToggles_[chapter - 1].IsOn = difficultyToggles_[grade].IsOn = true;
        // Called outright, because the list must be filled even if both toggles were on already
        // and nothing changed for them.
        Refresh();
    }

    public void Refresh()
    {
        // A chapter without a row in this grade gives an empty list, and with it no common drops
        // and no lines.
        listDungeonIndex_ = Dungeon.instance.GetChapterTable(world_, chapter_, grade_) is { } row
            ? [.. DungeonRules.StagesOf(row.Index)]
            : [];
        // Distinct makes an item count once for each stage, so a count equal to the number of
        // stages means that it drops in all of them. Among 5 stages, an item listed twice in one
        // and once in three others counts 4 and is left out. With a single stage, all its drops
        // are common.
        everywhere_ =
        [
            .. listDungeonIndex_
                .SelectMany(static stage => uChapterRewardInfo_StageSlot.DropsOf(stage).Distinct())
                .CountBy(static item => item)
                .Where(found => found.Value == listDungeonIndex_.Length)
                .Select(static found => found.Key),
        ];
        // Both arrays must be ready by now, since lines are filled from them. The list then starts
        // again at its top.
        uiStageList_.Clear();
        uiStageList_.SetScrollSize(listDungeonIndex_.Length, false);
        uiStageList_.SetScrollPosition(0);
    }

    public void SetChapterToggles()
    {
        foreach (var (index, toggle) in chapterToggles_.Index())
        {
            toggle.SceneObject.SetActive(index < Common.GetMaxChapter(world_));
            // Hidden tabs are skipped, so no chapter beyond the world's last is looked up.
            if (!toggle.SceneObject.ActiveSelf) continue;
            // The caption is cleared before the content is set, as the tabs were built with one
            // shared caption for all chapters.
            foreach (var label in toggle.GetComponentsInChildren<Text>(includeInactive: true))
                (label.Caption, label.Content) = (null, StageTexts.Chapter(index + 1));
            if (Dungeon.instance.GetChapterTable(world_, index + 1, grade_) is not { } row) continue;
            // The chapter's first stage lends its scenery to the tab.
            Looks.ShowPlace(
                lands_[index],
                DungeonTable.GetData(row.Dungeon01).DungeonResources,
                Looks.Undimmed,
                PictureKinds.LandmarkAtRight
            );
            // A chapter without a record counts as 0 stars. The total is the number of stages
            // times the most stars one stage can give.
            chapterStars_[index].text =
                $"★{Dungeon.instance.GetChapterRecord(row.Index)?.Stars ?? 0}/{DungeonRules.StagesInChapter * DungeonRules.MostStars}";
        }
    }

    /// <summary>
    /// The tabs needn't be redrawn here: their stars depend on the world and the grade, not on the
    /// chapter chosen.
    /// </summary>
    public void OnChapter(int chapter)
    {
        chapter_ = chapter;
        Refresh();
    }

    public void OnDifficulty(int grade)
    {
        grade_ = grade;
        // Stars are kept by grade, so all tabs change with it, not only the list.
        SetChapterToggles();
        Refresh();
    }

    public void OnClose() => UIManager.CloseUI(this);

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    private void OnChapterTab(int index) => OnChapter(index + 1);
}

[Template("uis/kor/lobby/chapterrewardinfo_slot")]
public partial class uChapterRewardInfo_StageSlot : QelUIScenelet, ILook
{
    private const float PictureWidth = 144, Card = 66;

    [Ui] private Image scene_;
    [Ui] private QelText dungeonStage_, dungeonName_;
    [Ui] private StageStars stars_;
    [Ui] private DropCards rewards_;
    [Ui] private Button shortcut_;

    private int dungeonIndex_;

    Box ILook.Look() => Strip(
        Scene(out scene_, PictureWidth),
        Column(Label(out dungeonStage_), Value(out dungeonName_).Tint(Theme.Gold), Widget(out stars_)).Tight().Left().Width(188),
        Widget(out rewards_).Grow(),
        Button(OnClick_ShortCuts).As(out shortcut_)).Gap(10).Pad(8).Height(106);

    /// <param name="everywhere">What all stages of the chapter drop comes behind what is found here.</param>
    public void Init(int dungeonIndex, int[] everywhere)
    {
        dungeonIndex_ = dungeonIndex;
        var stage = DungeonTable.GetData(dungeonIndex);
        scene_.Sprite = IconAtlases.Glimpse(stage);
        (dungeonStage_.text, dungeonName_.text) = (StageTexts.NumberAndGrade(dungeonIndex), StageTexts.Name(dungeonIndex));
        stars_.Show(dungeonIndex);
        // What only some stages of the chapter drop. Except also removes duplicates.
        int[] own = [.. DropsOf(dungeonIndex).Except(everywhere)];
        // All that isn't in own, including what DropsOf leaves out for its number. With 500 gold,
        // an item A found everywhere and an item B found only here, own is B and common is gold
        // and A.
        int[] common = [.. ItemHelper.GetDungeonRewardItemList(stage).Select(static drop => drop.ItemTable?.Index ?? 0).Except(own)];
        rewards_.Largest = Card;
        rewards_.Show(stage, last: common);
        // Closed stages are listed with their drops, but their button is off.
        shortcut_.Interactable = Dungeon.CheckDungeonEntrance(dungeonIndex, false);
    }

    /// <summary>Without what comes in numbers, as gold, of which each stage gives more.</summary>
    internal static IEnumerable<int> DropsOf(int dungeonIndex) =>
        ItemHelper
            .GetDungeonRewardItemList(DungeonTable.GetData(dungeonIndex))
            .Where(static reward => reward.Count <= 1)
            .Select(static reward => reward.ItemTable?.Index ?? 0);

    public void OnClick_ShortCuts()
    {
        // The var pattern only names the result; the null test decides. Without a map the stage is
        // entered all the same, and with one the map is set to this stage and its chapter.
        if (UIManager.GetUI<uChapterMap_New>(eUIType.lobby_WorldChapter) is var map && map != null)
            map.Init(Dungeon.GetChapterTableIndex(dungeonIndex_), dungeonIndex_);
        UIManager.CloseUI(eUIType.lobby_ChapterRewardInfo);
        uChapterMap_New.GoToEntry(dungeonIndex_);
    }
}
