using System.Collections;
using Host;
using Qel;
using Qel.Logics;
using static Kit;

/// <summary>The end of an episode: who it was about, and what opens next.</summary>
[Template("uis/kor/battle/timebreak_story_result"), Window(eUIType.battle_BreakInTimeStoryResult)]
public partial class uBreakInTime_StoryResult : UIBase, ILook
{
    private const int OpenedText = 3666, MostHeroes = 5;

    [Ui] private List<Transform> slotParents_;
    [Ui] private QelText completeText_, nextStoryText_;
    [Ui] private Image place_;
    [Ui] private SceneObject next_;

    Box ILook.Look() => ResultSheet(Title("title"), OnClose,
        Row(Several(out slotParents_, MostHeroes, static (out place, _) => Card(out place, 128).Height(176)))
            .Center()
            .Pad(14)
            .Before(out place_),
        Panel(Value(out completeText_)).Center(),
        Row(Row(Picture("book", 40), Value(out nextStoryText_).Tint(Theme.Gold).Hug()).On("tooltip").Pad(22, 8).Hug())
            .Center()
            .As(out next_));

    /// <param name="param">True for the first time, which opens the next episode.</param>
    public override IEnumerator OnOpenUI(object? param)
    {
        int key = Dungeon.instance.SelectBreakInTimeEpisodeIndex;
        if (BreakInTimeTable.table_.FindData(key) is { } episode) Show(episode, param is true);
        else if (Flag.IsOn(eFlag.BreakInTimeResult)) QelDebug.LogError($"BreakInTimeTable is null! [ episode Index : {key} ]");
        yield return base.OnOpenUI(param);
    }

    public void OnClose()
    {
        UIManager.CloseUI(this);
        Flag.Off(eFlag.BreakInTimeResult);
    }

    private void Show(BreakInTimeTable episode, bool opensNext)
    {
        int[] skins =
        [
            episode.RepresentHero01,
            episode.RepresentHero02,
            episode.RepresentHero03,
            episode.RepresentHero04,
            episode.RepresentHero05,
        ];
        foreach (var (place, skin) in slotParents_.Zip(skins)) AddHero(place, skin);
        completeText_.SetLevelString(episode.MissionText);
        nextStoryText_.text = BreakInTimeTable.table_.Values.Where(row => row.Index > episode.Index).MinBy(static row => row.Index)
            is { OpenFlag: true } next && opensNext
            ? $"{next.EpisodeName.zorLevelString()} {OpenedText.zorSystemString()}"
            : "";
        next_.SetActive(nextStoryText_.text.Length > 0);
        Looks.ShowPlace(place_, DungeonTable.GetData(episode.Dungeon01).DungeonResources, Looks.Undimmed, PictureKinds.BlurredLandmark);
    }

    private static void AddHero(Transform place, int skinIndex)
    {
        var skin = skinIndex < 0 ? null : UnitSkinTable.table_.FindData(skinIndex);
        place.SceneObject.SetActive(skin is not null);
        if (skin is null) return;
        var card = place.SceneObject.GetComponentInChildren<uItemCard>(includeInactive: true);
        if (card == null) card = uItemCard.CreateUI(place, uItemCard.Size.Medium)!;
        uItemCardFunc.InitHero(card, skin, applyStar: false);
        card.SetLevelTextObject(false);
        card.SetBattleTypeObject(false);
        card.SetRankObject(false);
        card.SetName(skin.Name.zorLevelString());
        card.SetNickName(skin.Title.zorLevelString());
    }
}
