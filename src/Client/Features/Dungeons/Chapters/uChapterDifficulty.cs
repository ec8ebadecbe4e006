using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>Chooses the grade of the story. Every change is announced, also one that code makes.</summary>
public class uChapterDifficulty : Component, ILook
{
    [Ui] private Dropdown difficulty_;

    private int worldIndex_;

    Box ILook.Look() => Row(Widget(out difficulty_).Grow());

    protected override void OnCreated() => difficulty_.OnValueChanged.Add(OnDifficultyValueChange);

    public void Init(int worldIndex, int difficulty)
    {
        // First, since a world with fewer grades would announce its last one on the way.
        if (worldIndex != worldIndex_) difficulty_.SetSilently(0);
        SetDifficultyDropdownButton(worldIndex);
        SetDifficultyList(difficulty);
    }

    public void SetDifficultyDropdownButton(int worldIndex)
    {
        if (worldIndex == worldIndex_) return;
        worldIndex_ = worldIndex;
        SetDifficultyNameList();
    }

    public void SetDifficultyList(int difficulty) => difficulty_.Value = difficulty;

    public void SetDifficultyNameList() =>
        difficulty_.SetOptions(
            Enumerable.Range(0, Common.GetMaxGrade(worldIndex_) + 1).Select(static grade => Dungeon.GetDifficultyString(grade, false))
        );

    public void OnDifficultyValueChange(int difficultyIndex) => DungeonDifficulty.SetDifficulty(DungeonType.Normal, difficultyIndex);
}
