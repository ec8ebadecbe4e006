public partial class SkillActionProperty_Summons
{
    /// <summary>
    /// A const, so other assemblies that use it keep the old text until they are rebuilt.
    /// </summary>
    public const string NodeNameTag = "SummonPos";
}
