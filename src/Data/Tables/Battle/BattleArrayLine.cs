/*
 * Names the formation's lines from 1, so 0 is no line.
 */
namespace Qel.Shared;

public enum BattleArrayLine
{
    Front = 1, Middle = 2, Back = 3
}
