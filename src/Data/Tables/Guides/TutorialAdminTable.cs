/// <summary>One step of a guided tutorial and what starts it.</summary>
[Table(57)]
public partial class TutorialAdminTable
{
    public partial int Index { get; set; }
    public partial short TutorialType { get; set; }
    public partial int TutorialCondition { get; set; }
    public partial int TutorialStep { get; set; }
    [Default("0")] public partial string ConnectTrigger { get; set; }
    public partial int RewardItem { get; set; }
    public partial int RewardItemNum { get; set; }
    public partial bool TutorialCheck { get; set; }

    public TutorialType eTutorialType => (TutorialType)TutorialType;
}
