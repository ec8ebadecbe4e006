using System.Numerics;

[Flags]
public enum PopupLayoutType { None = 0, Title = 1, Desc = 2, Contents = 4, Coin = 8, All = 15 }

[Flags]
public enum PopupButtonType { Confirm = 1, Cancle = 2, All = 3 }

/// <summary>What a common popup shows and what it does when it is answered.</summary>
public class PopupData
{
    public string? title_, desc_, confirm_, cancle_;

    /// <summary>A drawing of what it is about; see <see cref="DialogSigns"/>.</summary>
    public string? sign_;
    public float sizeWidth_;
    public int cost_;
    public bool isMulti_;
    public bool endClose_ = true;

    /// <summary>Esc leaves the question unanswered.</summary>
    public bool canWait_;
    public Vector2 contentsSizeDelta_;
    public eResrouceType resourceType_;
    public PopupLayoutType layoutType_;
    public PopupButtonType btnType_;
    public Action<bool>? confirmCallback_;
}

/// <summary>A common popup with a panel of its own, which the callback gets when it is there.</summary>
public class PopupData<T> : PopupData
{
    public Action<T>? contentsCallback_;
}
