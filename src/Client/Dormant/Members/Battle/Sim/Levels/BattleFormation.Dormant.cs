/*
 * Works out where the spirit stands in the win scene and moves the formation there.
 */
using System.Numerics;
using Host;

namespace BattleSystem.Util;

public partial class BattleFormation
{
    private static readonly Vector3 spiritAsideForWin = new(-4, 0, 0);
    /// <summary>
    /// More than a getter: it also assigns Transform.Position, to the hero spot shifted by -4 on X.
    /// </summary>
    public Vector3 GetSpiritPositionForWin() => Transform.Position = GetHeroPosition(0, 0, GetWinRotation()) + spiritAsideForWin;
}
