/*
 * Sends one sample of each registered message through an enciphered connection, in either
 * direction, and compares what arrives with what was sent. The set of types is checked against the
 * declarations in the assembly, and the contents by reflection, so that neither check relies on
 * the serialization under test.
 */
using System.Collections;
using System.Reflection;
using Qel.Shared;

namespace Halvex.Tests;

public class EveryMessageTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void EveryMessageArrivesAsItWasSent(bool toServer)
    {
        using var parties = new Parties();
        var received = new List<Event>();
        // Subscribing to the base type catches all messages; the filter keeps other events of the
        // flow out of the count.
        if (toServer) parties.ServerFlow.Subscribe(new Event(), received.Add, e => e.ReceivedOn == parties.Server);
        else parties.ClientFlow.Subscribe(new Event(), received.Add, e => e.ReceivedOn == parties.Client);
        Assert.True(parties.Connect(), parties.Log);
        // Broadcast needs a connected session on the server's side, which the client's own success
        // doesn't show.
        parties.Pump(() => parties.Server.GetSessions().Any(session => session.Connected));

        var sent = Samples.All();
        sent.ForEach(toServer ? parties.Client.Send : parties.Server.Broadcast);
        parties.Pump(() => received.Count >= sent.Count);

        // The samples come from the registration, so only the declarations can tell that one is missing.
        var declared = typeof(Request).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Event)) && type != typeof(MultiplayGameSyncTick));
        Assert.Equal(declared.Select(type => type.Name).Order(), received.Select(e => e.GetType().Name).Order());
        // Pairs by position, so a change of order fails as well.
        foreach (var (message, copy) in sent.Zip(received))
            Assert.Equal(Contents(message), Contents(copy));
    }

    /// <summary>What the properties hold, read without the code that writes and compares them.</summary>
    static string Contents(object? value) => value switch
    {
        Cell cell => $"{cell.GetType().Name} {{ {string.Join(", ", Declared(cell).Select(property => $"{property.Name}: {Contents(property.GetValue(cell))}"))} }}",
        IList list => $"[{string.Join(", ", list.Cast<object?>().Select(Contents))}]",
        DateTime time => $"{time.Ticks}",
        _ => $"{value ?? "null"}",
    };

    /// <summary>
    /// Leaves out properties inherited from other assemblies, which are not part of the message's
    /// own declaration.
    /// </summary>
    static IEnumerable<PropertyInfo> Declared(Cell cell) =>
        cell.GetType().GetProperties().Where(property => property.DeclaringType!.Assembly == typeof(Request).Assembly);
}
