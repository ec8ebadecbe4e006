namespace Server.Tests.Features;

public class GameMasterTests : ServerWorld
{
    [Fact]
    public void Nobody_may_give_a_game_masters_command()
    {
        var commands = typeof(GMRequest).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(Request)) && !type.IsAbstract)
            .Select(static type => (Request)Activator.CreateInstance(type)!).Where(static request => request.GetTypeId() is >= 9900 and <= 9979).ToList();
        Assert.NotEmpty(commands);
        Realm.RunJobs();
        Save();
        var before = Saved();

        // One of them has no answer.
        Assert.All(commands, command => Assert.True(Send(command) is null or Response { Result: false, ResultCode: ResultCode.IllegalCondition }));
        Assert.Equal(before, Saved());

        (long, DateTime)[] Saved() => [.. new DirectoryInfo(Folder).GetFiles("*", SearchOption.AllDirectories).Select(static file => (file.Length, file.LastWriteTimeUtc))];
    }
}
