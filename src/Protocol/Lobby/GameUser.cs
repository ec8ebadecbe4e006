/*
 * Sums up one player in a small record, with the picture given as a number in Image.
 */
using Halvex;

namespace Qel.Shared;

[Record]
public partial class GameUser : Cell
{
    public partial long Id { get; set; }
    public partial int Level { get; set; }
    public partial int Image { get; set; }
    public partial string Nickname { get; set; }
    public partial int BattlePoint { get; set; }
    public partial DateTime LastLogonTime { get; set; }
}
