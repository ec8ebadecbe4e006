namespace Server.Tests.Core;

public class TransactionTests() : ServerWorld(static () => [new Bank()])
{
    public enum Ending { Well, Refused, Thrown, FullDisk }

    [Theory]
    [InlineData(Ending.Well, 0)]
    [InlineData(Ending.Refused, ResultCode.NotFoundKey)]
    [InlineData(Ending.Thrown, ResultCode.InternalError)]
    [InlineData(Ending.FullDisk, ResultCode.InternalError)]
    public void Two_players_change_together_or_not_at_all(Ending ending, int code)
    {
        long other = LogIn("other").Id, gold = Me.User.GameMoney, moved = ending == Ending.Well ? Bank.Sum : 0;
        if (ending == Ending.FullDisk) Realm.Folder.Database.Run("PRAGMA max_page_count = 1");

        var answer = (Response)Send(new TransferReq { To = other, Ending = ending })!;
        Assert.Equal((ending == Ending.Well, code), (answer.Result, answer.ResultCode));
        Assert.Equal(ending is Ending.Well or Ending.Refused, answer is TransferResp { Note: "seen" });
        Assert.Equal(ending == Ending.Well ? 1 : 0, Pushed<ServiceNotification>(Realm.Players[other]).Count);
        Assert.Equal(code == ResultCode.InternalError ? 1 : 0, Faults.RemoveAll(static _ => true));
        for (int life = 0; life < 2; life++, Restart())
            Assert.Equal((gold - moved, gold + moved), (Me.User.GameMoney, Realm.Players[other].User.GameMoney));
    }

    [Fact]
    public void A_job_runs_each_day_and_once_for_all_that_it_has_missed()
    {
        var first = Realm.Now.AddDays(1);
        Pass(TimeSpan.FromDays(1));
        Restart(() => Clock.Advance(TimeSpan.FromDays(4000)));
        Pass(TimeSpan.Zero);
        Pass(TimeSpan.FromHours(23));
        Assert.Equal([first, first.AddDays(4000), first.AddDays(4000).AddHours(23)], Realm.Store.Get<Ledger>().Days);
        Assert.Equal(4, Realm.Store.Get<Ledger>().Audits);
    }

    [Fact]
    public void Serials_are_unique_over_players_and_restarts()
    {
        var serials = Me.Heroes.Concat(LogIn("other").Heroes).Select(static hero => hero.HeroId).ToList();
        Restart();
        serials.Add(Me.NextSerial());
        Assert.Distinct(serials);
        Assert.All(serials, static serial => Assert.InRange(serial, ItemTable.table_.Values.Max(static item => item.Index) + 1, int.MaxValue));
    }

    internal sealed class TransferReq : Request
    {
        public long To { get; init; }
        public Ending Ending { get; init; }
    }

    internal sealed class TransferResp : Response
    {
        public string Note { get; init; } = "";
    }

    [Saved("test ledger")]
    internal sealed class Ledger
    {
        public List<DateTime> Days { get; } = [];
        public int Audits { get; set; }
        public string Receipt { get; set; } = "";
    }

    internal sealed class Bank : Feature
    {
        public const int Sum = 1000;

        protected override void Open()
        {
            On<TransferReq>((player, request) =>
            {
                player.User.GameMoney -= Sum;
                Players[request.To].Push(new ServiceNotification());
                if (request.Ending == Ending.Refused) throw Refusals.Refuse(ResultCode.NotFoundKey, new TransferResp { Note = "seen" });
                if (request.Ending == Ending.Thrown) throw new InvalidOperationException();
                Players[request.To].User.GameMoney += Sum;
                if (request.Ending == Ending.FullDisk) player.Own<Ledger>().Receipt = new('x', 100_000);
                return new TransferResp { Note = "seen" };
            });
            Daily("test interest", () => Store.Get<Ledger>().Days.Add(Now));
            Every(TimeSpan.FromMinutes(1), () => Store.Get<Ledger>().Audits++);
        }
    }
}
