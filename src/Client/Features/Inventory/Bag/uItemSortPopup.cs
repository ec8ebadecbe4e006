using Host;
using static Kit;

/// <summary>The keys by which a list of things can be ordered. Choosing a key again turns the order round.</summary>
public class uItemSortPopup : Component, ILook
{
    public enum eSortType { none, upgrade, evolve, itemTier, name, gain }

    // By key, from upgrade on.
    [Ui] private Button[] toggles_;
    [Ui] private Image[] arrows_;

    private eSortType sortType_;
    private bool isDescend_ = true;
    private Action<eSortType, bool>? callback_;

    Box ILook.Look()
    {
        var arrows = Several(out arrows_, (int)eSortType.gain, static (out arrow, _) => Picture(out arrow, "next", 20));
        return Column(
                Several(
                    out toggles_,
                    arrows.Length,
                    (out button, i) =>
                        Button(null, ((eSortType)(i + 1)).ToString())
                            .Add(arrows[i])
                            .OnClick(OnClick, i + 1)
                            .Neutral()
                            .Height(46)
                            .Width(190)
                            .As(out button)
                )
            )
            .Tight()
            .On("tooltip")
            .Padded()
            .Hug();
    }

    public void Init(eSortType type, bool isDescend, Action<eSortType, bool>? callback) =>
        Offer(eSortType.upgrade, type, isDescend, callback);

    /// <summary>Stacks have only a name and a time.</summary>
    public void InitNormalItem(eSortType type, Action<eSortType, bool>? callback) => Offer(eSortType.name, type, true, callback);

    public void OnClick(int key)
    {
        (isDescend_, sortType_) = ((eSortType)key != sortType_ || !isDescend_, (eSortType)key);
        checkSort();
    }

    private void Offer(eSortType first, eSortType type, bool isDescend, Action<eSortType, bool>? callback)
    {
        for (int i = 0; i < toggles_.Length; i++) toggles_[i].Interactable = i + 1 >= (int)first;
        (sortType_, isDescend_, callback_) = (type, isDescend, callback);
        checkSort();
    }

    private void checkSort()
    {
        for (int i = 0; i < arrows_.Length; i++)
        {
            arrows_[i].SceneObject.SetActive(i + 1 == (int)sortType_);
            arrows_[i].Transform.LocalRotation = System.Numerics.Quaternion.CreateFromYawPitchRoll(
                0,
                0,
                (isDescend_ ? -1 : 1) * MathF.PI / 2
            );
        }
        callback_?.Invoke(sortType_, isDescend_);
    }
}
