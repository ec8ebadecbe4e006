using Host;
using Qel.Logics;
using static Kit;

/// <summary>The skills that the spots of this maze grant; those that the player hasn't found yet are faint.</summary>
public class uMazeAcquiredSkillInfo : QelScenelet, ILook
{
    [Ui] private Transform grid_;

    private readonly List<uMazeSkillSlot> skillslotList_ = [];

    Box ILook.Look() => Row(Note("skills"), Cards(out grid_, 40)).On("glass").Padded().Width(270).Height(68);

    public void Init()
    {
        int[] skills = [.. Maze.instance.MazeSpotTableList.Select(static row => row.AddMazeSkill).Where(static skill => skill > 0)];
        while (skillslotList_.Count < skills.Length) skillslotList_.Add(UIManager.CreateUIObject<uMazeSkillSlot>(grid_)!);
        Maze.instance.ListUpMazeSkillsForce();
        foreach (var (place, slot) in skillslotList_.Index())
        {
            slot.SceneObject.SetActive(place < skills.Length);
            if (place >= skills.Length) continue;
            slot.Init(skills[place]);
            if (!Maze.instance.GetBattleSkillIndices().Contains(slot.SkillIndex)) slot.Hide();
        }
    }
}

[Template("uis/kor/lobby/mazeskill_slot")]
public partial class uMazeSkillSlot : QelUIScenelet, ILook
{
    [Ui] private Image icon_;

    public int SkillIndex { get; private set; }

    Box ILook.Look() => Row(Picture(out icon_, "skill", 40)).Center().Size(40).OnClick(OnSkillTooltip);

    public void Init(int skillIndex)
    {
        var skill = SkillTable.GetData(SkillIndex = skillIndex);
        QelIcon?.GetIcon(skill.SkillIconFolder, skill.Picture(), icon_);
        Show();
    }

    public void Show() => (icon_.Grey, icon_.Alpha) = (0, 1);

    /// <summary>Dims the icon of a skill that the player hasn't found yet.</summary>
    public void Hide() => (icon_.Grey, icon_.Alpha) = (0.5f, 0.7f);

    public void OnSkillTooltip() =>
        uTooltipPopup.OpenUI(uTooltipPopup.MakeTooltipPopupData(uTooltipPopup.eTooltipContentsType.SkillInfo, SkillIndex), false);
}
