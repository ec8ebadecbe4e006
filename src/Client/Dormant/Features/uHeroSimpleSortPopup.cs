/*
 * Keeps the chosen order and its direction and reports them to a callback. The holder's call and a
 * click both run through Init, which stores the state, marks the tab and the arrow, and calls back
 * at once, even for the first setting.
 */
using Host;
using static Kit;

/// <summary>A choice of orders for a screen to hold. Choosing the same again turns it round.</summary>
public class uHeroSimpleSortPopup : Component, ILook
{
    /// <summary>
    /// The numbers of these are the positions of the tabs in Look, so both lists must keep the same
    /// order.
    /// </summary>
    public enum eSortType { evolve, battlepoint, rank, name, gain, score }

    [Ui] private List<ToggleBG> toggles_;
    [Ui] private ToggleBG arrow_;

    private bool isDescend_ = true;
    private eSortType sortType_;
    private Action<eSortType, bool>? callback_;

    Box ILook.Look() => Row(
        Tabs(
            out toggles_,
            OnClick,
            ["HeroInfo.byStars", "HeroInfo.byPower", "HeroInfo.byRank", "HeroInfo.byName", "HeroInfo.byGain", "HeroInfo.byScore"]
        ),
        Either(out arrow_, Picture("down", 26), Picture("up", 26)).Width(26));

    public void Init(eSortType sortType, bool isDescend, Action<eSortType, bool>? callback)
    {
        (sortType_, isDescend_, callback_) = (sortType, isDescend, callback);
        for (int i = 0; i < toggles_.Count; i++) toggles_[i].OnToggle(i == (int)sortType);
        arrow_.OnToggle(isDescend);
        callback?.Invoke(sortType, isDescend);
    }

    /// <summary>
    /// Another order starts descending, and the same one flips: rank descending becomes ascending,
    /// and a third click turns it back.
    /// </summary>
    public void OnClick(int kind) => Init((eSortType)kind, (eSortType)kind != sortType_ || !isDescend_, callback_);
}
