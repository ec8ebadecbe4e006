using System.Collections;
using Host;

/// <summary>A recycling list of a cheat popup, with the key that each of its rows shows.</summary>
public sealed class CheatList<TKey, TSlot>(InfiniteScroll<TSlot> scroll, Action<TSlot, TKey> fill) where TSlot : Component
{
    public List<TKey> Keys { get; private set; } = [];

    public IEnumerator MakeSlot() => scroll.SetupAsync(OnCallback_ScrollItemSetup);

    /// <param name="keepPlace">The list stays where it was scrolled to.</param>
    public void Show(IEnumerable<TKey> keys, bool keepPlace = false)
    {
        int place = keepPlace ? scroll.ScrollPos : 0;
        scroll.Clear();
        Keys = [.. keys];
        scroll.SetScrollSize(Keys.Count, false);
        scroll.SetScrollPosition(place);
        scroll.Refresh();
    }

    private void OnCallback_ScrollItemSetup(int index, TSlot slot)
    {
        if (index < Keys.Count) fill(slot, Keys[index]);
    }
}

/// <summary>A cheat window: Esc closes it, and it hears messages only while it is seen.</summary>
public abstract class CheatPopup : UIBase
{
    protected CheatPopup() => layer_ = eUILayer.layer_popup;

    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();

    public override void OnHideUI()
    {
        ListenNoMore();
        base.OnHideUI();
    }

    public void OnClose() => UIManager.CloseUI(this);

    /// <summary>For a cover that only swallows clicks.</summary>
    public void OnBlocked() { }
}

/// <summary>Numbers of the system texts of the cheat windows.</summary>
internal static class CheatTexts
{
    public const int Locked = 967, BreakInTime = 1953, FirstDifficulty = 3080, Chapter = 3767, NotYet = Texts.NotWrittenYet;
    public const int DailyMission = 4003, Battle = 4024, Hero = 4025, Gear = 4026, Play = 4027;
    public const int NeedsParty = 50009201, NeedsSeason = 50009202, NeedsDifficulty = 50009203, NeedsChapter = 50009204;
    public const int LastChapter = 50009205, NeedsStage = 50009206, InPreparation = 50009207, ChooseChapter = 50009208;

    public static string Greyed(this string text, bool isLocked) => isLocked ? string.Format(Locked.zorSystemString(), text) : text;
}
