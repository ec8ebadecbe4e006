/*
 * Names difficulties from 0, so Max and Count are both 5.
 */
namespace Qel.Shared;

public enum ChapterType
{
    Easy = 0, Normal = 1, Hard = 2, VeryHard = 3, Hell = 4, Max = 5, Count = 5
}
