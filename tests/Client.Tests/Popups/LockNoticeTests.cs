/*
 * Checks the warning shown before locked or raised heroes are used as material. Ask fills the
 * shared MaterialRegistList, opens the window and counts its answers in two fields. The window
 * depends on that list in two ways: it decides which cards are shown, and on confirming it must
 * still hold something.
 */
using Host;
using Qel.Logics;
using QelNotify.Lobby;

namespace Client.Tests.Popups;

public class LockNoticeTests : SampleWorld
{
    private int confirmed, canceled;

    private uPopupLockNotice Ask(params long[] heroes)
    {
        // The list is shared and outlives a window, so heroes from an earlier call have to go
        // first.
        Hero.instance.MaterialRegistList.Clear();
        Hero.instance.MaterialRegistList.AddRange(heroes);
        var info = new LockNoticeInfo();
        info.SetInfo(uPopupLockNotice.LockNoticeType.Hero, () => confirmed++, () => canceled++);
        var window = Open<uPopupLockNotice>(eUIType.lobby_LockNoticePopup, info);
        Step(20);
        return window;
    }

    [Fact]
    public void Lists_what_is_locked_or_raised_and_needs_something_left_to_go_on()
    {
        // The last two are neither.
        var window = Ask(1, 2, 3, 13, 15);
        var cards = window.GetComponentsInChildren<uPopupLockNotice_ItemSlot>();
        Assert.Equal(3, cards.Length);
        Hero.instance.MaterialRegistList.Clear();
        // Emptying the list alone tells the window nothing; this notice does.
        HeroInfoNotify.OnUnregistMaterialHeroSlot(1);
        // With no material left, confirming neither answers nor closes. Once hero 3 is back it
        // does both, and closing this way doesn't count as a cancel.
        window.OnConfrim();
        Assert.Equal((0, true), (confirmed, window.IsOpen));
        Hero.instance.MaterialRegistList.Add(3);
        window.OnConfrim();
        Assert.Equal((1, 0, false), (confirmed, canceled, window.IsOpen));
    }

    [Fact]
    public void Seven_no_longer_fit_into_the_middle()
    {
        Assert.Equal("centerFrameList_", List(Ask(1, 2, 3, 4, 5, 6)));
        Press(Key.Escape);
        Assert.Equal(1, canceled);
        Assert.Equal("leftFrameList_", List(Ask(1, 2, 3, 4, 5, 6, 7)));

        // Finds the list in use through its first visible card. Six cards go into the middle list
        // and seven into the left one.
        static string List(uPopupLockNotice window) => window.GetComponentInChildren<uPopupLockNotice_ItemSlot>()!.Transform.GetComponentInParent<uPopupLockNoticeList>()!.Name;
    }
}
