namespace Halvex.Tests;

public class EveryMessageTests
{
    [Fact]
    public void EveryMessageArrivesAsItWasSent()
    {
        using var parties = new Parties();
        var received = new List<Event>();
        parties.ServerFlow.Subscribe(new Event(), received.Add, e => e.ReceivedOn == parties.Server);
        Assert.True(parties.Connect(), parties.Log);

        var sent = Samples.All();
        foreach (var message in sent) parties.Client.Send(message);
        parties.Pump(() => received.Count >= sent.Count);
        foreach (var (message, copy) in sent.Zip(received))
        {
            message._Handle = copy._Handle;
            Assert.IsType(message.GetType(), copy);
            Assert.Equal(Samples.ToFrame(message), Samples.ToFrame(copy));
        }
    }
}
