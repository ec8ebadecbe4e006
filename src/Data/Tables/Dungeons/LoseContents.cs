/*
 * Names contents from 0, so Max and Count are both 3.
 */
namespace Qel.Shared;

public enum LoseContents
{
    Equipment = 0, SkillLevelUp = 1, EquipEnchant = 2, Max = 3, Count = 3
}
