/*
 * Checks when the client asks for the buff list again, by moving the clock and updating the buff
 * logic by hand.
 */
using Qel.Shared;

namespace Client.Tests.Items;

public class BuffTests : ItemWorld
{
    private const int HourOfGold = 101;

    [Fact]
    public void The_wait_for_the_next_list_follows_the_last_one_and_never_shrinks_to_nothing()
    {
        var buffs = Qel.Logics.Buff.instance;
        // A buff that ran out 10 seconds ago still leaves a wait of over 1 second; one with 600
        // seconds left is asked for around its end.
        foreach (var (left, early, late) in new[] { (-10, 1, 6), (600, 590, 601) })
        {
            SetTime(Noon);
            buffs.SetBuffList([new() { BuffId = HourOfGold, ExpireTime = Noon.AddSeconds(left) }]);
            Assert.Equal((0, 1, 0), (RequestsAfter(early), RequestsAfter(late), RequestsAfter(late + 1)));
        }

        int RequestsAfter(int seconds)
        {
            SetTime(Noon.AddSeconds(seconds));
            buffs.OnUpdate(0);
            return Asked<BuffListReq>().Count;
        }
    }
}
