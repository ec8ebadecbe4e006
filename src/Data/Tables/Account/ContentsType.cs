/*
 * Names the numbers 1 to 4 that KnightageCostTable stores as ContentsType.
 */
namespace Qel.Shared;

public enum ContentsType
{
    Array_Normal = 1, Array_Prepay = 2, MasterySkill_Prepay = 3, MastaryPage_Normal = 4
}
