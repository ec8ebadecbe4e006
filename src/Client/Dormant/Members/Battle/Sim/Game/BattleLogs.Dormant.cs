/*
 * Saves the battle log as a CSV file whose name carries the time this object was made.
 */
namespace BattleSystem;

public partial class BattleLogs
{
    public const float FlushTime = 0;
    /// <summary>
    /// Taken once per object, so repeated flushes use one file name; objects made within the same
    /// minute share it.
    /// </summary>
    private readonly string timeStamp = DateTime.Now.ToString("yyyy-M-d(H-m)", System.Globalization.CultureInfo.InvariantCulture);
    public void FlushLog() => Save($"battlelog - {timeStamp}.csv");
}
