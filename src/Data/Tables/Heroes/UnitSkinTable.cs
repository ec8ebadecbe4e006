/// <summary>One look of a unit: model, portrait, title, voice and costume skill.</summary>
[Table(21)]
public partial class UnitSkinTable
{
    public partial int Index { get; set; }
    public partial short SkinType { get; set; }
    [Default(1999)] public partial int Name { get; set; }
    [Default(1)] public partial int SkinText { get; set; }
    [Default(1)] public partial int Unit { get; set; }
    [Default(1)] public partial int Icon { get; set; }
    [Default("m_purequel_g_01_skin")] public partial string Model { get; set; }
    [Default(1)] public partial float Scale { get; set; }
    [Default(210001)] public partial int Title { get; set; }
    public partial string ChaVoice { get; set; }
    [Default(-1)] public partial int CostumeSkill { get; set; }
    public partial string EnhanceEffect { get; set; }
    public partial string EffectBone { get; set; }
    public partial float EffectScale { get; set; }
    public partial short SexType { get; set; }

    public SkinType eSkinType => (SkinType)SkinType;
    public SexType eSexType => (SexType)SexType;
}
