/*
 * Gives the lava ground a name that code can share.
 */
namespace SkillSystem;

public sealed partial class IndicatorSystem
{
    public const string Lava = "lava_ground";
}
