/*
 * Checks what User.OnUpdate does as time passes: energy grows, daily tickets are asked for, and
 * each change makes its request once and not in every frame. The constructor sets the globals and
 * the energy limit before it asks for the resources, and reading them empties the list for the
 * test. Refreshed then tells what was asked since its last call.
 */
using Qel.Shared;
using QelNotify;

namespace Client.Tests.Player;

public class RegenerationTests : PlayerWorld
{
    /// <summary>
    /// The time in which one point of energy grows.
    /// </summary>
    private static readonly TimeSpan Period = TimeSpan.FromSeconds(301);

    public RegenerationTests()
    {
        Set((1429, 5), (1431, 9999));
        // Level 1 can hold 60 energy, so 60 means full in these tests.
        UserLevelTable.table_.AddData(1, new() { UserLevel = 1, MaxEnergy = 60 });
        Qel.Logics.User.RefreshResources();
        Assert.Equal([9997, 9982, 9981, 10000, 2, 9971, 9999], Refreshed());
    }

    private Qel.Shared.User LogIn(int energy, DateTime last) => LogIn(new() { Energy = energy, LastEnergyGen = last, Profile = new() { Level = 1 } });

    private List<int> Refreshed() => Asked<RefreshResource>().ConvertAll(static r => r.ResourceType);

    /// <summary>
    /// Whole periods become points and the rest stays on the clock. After 12.5 periods 10 becomes
    /// 22, and the last time moves to half a period before noon. One tick short of a period changes
    /// neither.
    /// </summary>
    public static TheoryData<int, DateTime, int, DateTime> Absences => new()
    {
        { 60, Noon.AddDays(-1), 60, Noon.AddDays(-1) }, // full: the clock stands
        { 10, Noon - Period + TimeSpan.FromTicks(1), 10, Noon - Period + TimeSpan.FromTicks(1) },
        { 10, Noon - Period, 11, Noon },
        { 10, Noon - 12.5 * Period, 22, Noon - 0.5 * Period },
    };

    [Theory, MemberData(nameof(Absences))]
    public void Energy_grows_with_the_time_that_has_passed(int energy, DateTime last, int expected, DateTime expectedLast)
    {
        var user = LogIn(energy, last);
        Me.OnUpdate(0);
        // The second frame must neither add points again nor repeat the request.
        Me.OnUpdate(0);
        Assert.Equal((expected, expectedLast), (user.Energy, user.LastEnergyGen));
        Assert.Equal(expected == energy ? [] : [9997], Refreshed());
    }

    /// <summary>
    /// Since 1970 far more periods have passed than the 50 missing points, so energy stops at 60.
    /// It is full from then on, and the other frames ask for nothing.
    /// </summary>
    [Fact]
    public void A_time_that_the_server_never_set_makes_one_request_and_not_one_in_each_frame()
    {
        var user = LogIn(10, DateTime.UnixEpoch);
        for (int i = 0; i < 100; i++) Me.OnUpdate(0);
        Assert.Equal(60, user.Energy);
        Assert.Equal([9997], Refreshed());
    }

    [Fact]
    public void Frames_in_which_nothing_grows_allocate_nothing()
    {
        LogIn(10, Noon);
        // Lets first-time work happen before the measurement.
        for (int i = 0; i < 2; i++) Me.OnUpdate(0);
        Allocations.AssertNone(static () =>
        {
            for (int i = 0; i < 100; i++) Me.OnUpdate(0);
        });
    }

    [Fact]
    public void The_tickets_of_the_day_are_asked_for_until_the_server_answers()
    {
        // Energy is full, so no energy request mixes with those for the tickets.
        LogIn(60, Noon);
        Pass(6, 0);
        Pass(6.01, 1);
        Pass(30, 1); // after a pause once, not for each minute
        // Stands for the server's answer; with a reset time ahead, nothing more is asked.
        Me.DailyResetTime = Noon.AddDays(1);
        Pass(60, 0);

        void Pass(double minutes, int times)
        {
            SetTime(Noon.AddMinutes(minutes));
            // Ten frames at the same moment would show a request that is repeated in each frame.
            for (int i = 0; i < 10; i++) Me.OnUpdate(0);
            Assert.Equal(Enumerable.Repeat<int[]>([10000, 2], times).SelectMany(static x => x), Refreshed());
        }
    }

    [Fact]
    public void A_new_day_clears_what_was_given_to_the_guild()
    {
        // A second Init must not register the listener twice, or the single pair of requests below
        // would be doubled.
        Qel.Logics.User.Init();
        Qel.Logics.User.Init();
        var user = LogIn(60, Noon);
        user.GuildDonateGold = 5;
        new DailyReset().BroadCast();
        Assert.Equal(0, user.GuildDonateGold);
        Assert.Equal([10000, 2], Refreshed());
        Assert.True(Qel.Flag.IsOn(eFlag.attendance_flag));
    }

    [Fact]
    public void Countdowns_hear_of_each_interval_once()
    {
        var heard = new List<float>();
        TimeEvent.Regist(message => heard.Add(((TimeEvent)message).interval));
        // Sixty updates of 2 seconds make 120 seconds. The interval of 1 is heard once per update,
        // though two seconds have passed, which gives 60; that of 60 comes twice and that of 120
        // once.
        for (int i = 0; i < 60; i++) Qel.Logics.TimeEvent.instance.OnUpdate(2);
        Assert.Equal([(1, 60), (60, 2), (120, 1)], heard.CountBy(static interval => interval).Select(static kind => ((int)kind.Key, kind.Value)));
    }
}
