using System.Collections;
using Qel.Shared;

namespace Halvex.Tests;

public class TcpLinkTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ARequestComesBackAnswered(bool enciphered)
    {
        using var parties = new Parties(enciphered);
        Assert.True(parties.Connect(), parties.Log);
        var answers = new List<int?>();
        Coroutine.Start(Ask);
        parties.Pump(() => answers.Count == 3);
        Assert.Equal([1, 2, 3], answers);

        IEnumerator Ask(Coroutine task)
        {
            for (int i = 1; i <= 3; i++)
            {
                yield return task.WaitForResponse(new ProbeReq { Id = i }, new ProbeResp());
                answers.Add((task.Result as ProbeResp)?.Id);
            }
        }
    }
}
