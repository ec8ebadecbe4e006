/*
 * Gives values of Info a second name. Nothing is stored here, so reads and writes go straight
 * through to Info, without a range check.
 */
namespace Qel.Repositories;

public partial class User
{
    public int EnterCountOfRaidDungeon { get => Info.RaidDungeonTicket; set => Info.RaidDungeonTicket = value; }
    public int EnterCountOfWeeklyDungeon { get => Info.DayOfWeekDungeonTicket; set => Info.DayOfWeekDungeonTicket = value; }
    public int ProgressInfinity { get => Info.InfinityId; set => Info.InfinityId = value; }
}
