/*
 * Exposes SelectedBoss as the tab number, so tab and boss share one value.
 */
namespace Qel.Logics;

public partial class GuildRaid
{
    public int SelectedTabNum => SelectedBoss;
}
