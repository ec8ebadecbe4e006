using Qel;

namespace Desktop.Tests;

public class ProgramLogTests
{
    [Fact]
    public void A_second_start_leaves_the_log_of_the_running_game_where_it_is()
    {
        string folder = Directory.CreateTempSubdirectory("qel-log-").FullName;
        string log = Path.Combine(folder, "game.log");
        using (new StreamWriter(log)) ProgramLog.ToFile(folder);
        Assert.Equal([log], Directory.GetFiles(folder));
        Directory.Delete(folder, recursive: true);
    }
}
