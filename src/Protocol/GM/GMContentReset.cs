/*
 * Names the values of GMContentResetReq.Content; 0 is not among them.
 */
using Halvex;

namespace Qel.Shared;

/// <summary>What GMContentResetReq can reset.</summary>
[Constants]
public static partial class GMContentReset
{
    public const byte Maze = 1;
    public const byte GuildWarBattle = 2;
}
