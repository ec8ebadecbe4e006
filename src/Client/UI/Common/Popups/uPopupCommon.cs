/*
 * Shows one dialog at a time in a window that can be filled again while it is open. ShowPopup
 * starts CoShowPopup, which waits a frame, copies the data into fields and lets the Check methods
 * switch rows, pictures and buttons on or off. Those methods read layoutType_ and resourceType_
 * from the fields, so the fields must be set first. Cancel, confirm and the back button mostly end
 * in Answer, which calls the callback once and then closes the window, unless the callback has
 * already brought up the next question here.
 */
using System.Collections;
using Host;

/// <summary>
/// The dialog of the whole game: tells something, asks for a yes or no, names a price, or holds a panel of its caller.
/// The answer is true for confirm and false for cancel.
/// </summary>
[Template("UI/kor/popup_common"), Window(eUIType.common_CommonPopup), Window(eUIType.common_CommonPopup_Multi, UILoadInfo.ParamFlag.multi)]
public partial class uPopupCommon : UIBase
{
    public const float frameWidth_ = 620, frameHeight_ = 335;
    public const int ConfirmStringIndex = LoginTexts.Ok, CancleStringIndex = LoginTexts.Cancel;
    /// <summary>
    /// Places in contentsList_ and buttonList_, which Look fills by these same numbers.
    /// </summary>
    public const int TiTleIndex = 0, DescIndex = 1, ContentsIndex = 2, CoinIndex = 3, MaxIndex = 4;
    public const int CancleIndex = 0, ConfirmIndex = 1, ButtonMax = 2;

    private const float LongestDescription = 384, FrameRim = 52, ShortLetters = 26, GreatLetters = 40;
    /// <summary>
    /// LongestShort counts characters, but LongestLine and FewLetters count widths, where a Korean
    /// syllable is 2.
    /// </summary>
    private const int LongestShort = 100, LongestLine = 36, FewLetters = 12, SignPixels = 72;

    /// <summary>The dialog stands above these, wherever they are.</summary>
    private static readonly eUIType[] below = [eUIType.battle_Pause, eUIType.common_GameOption, eUIType.account_link];

    [Ui] private UIRect frameRectTransform_;
    [Ui] private SceneObject[] contentsList_;
    [Ui] private SceneObject[] buttonList_;
    [Ui] private Image costIcon_;
    [Ui] private SceneObject crest_, asker_, medal_;
    [Ui] private Image paper_, scene_;
    [Ui] private Image sign_, topic_, figure_;
    [Ui] private QelText costValue_;
    [Ui] private QelText title_;
    [Ui] private QelText desc_;
    [Ui] private QelText confirmLabel_;
    [Ui] private QelText cancleLabel_;
    [Ui] private UIRect contentsRectTransform_;

    private Action<bool>? confirmCallback_;
    /// <summary>
    /// The panel made for the present showing; null when there is none.
    /// </summary>
    private SceneObject? content_;
    private PopupLayoutType layoutType_;
    private eResrouceType resourceType_;
    private bool endClose_ = true, canWait_;
    private PopupButtonType popupButtonType_ = PopupButtonType.Confirm;
    /// <summary>
    /// True while this window is counted in PopupCount, so that several showings in a row raise it
    /// once and hiding lowers it once.
    /// </summary>
    private bool counted;
    /// <summary>
    /// Grows with each ShowPopup; Answer compares it to learn whether its callback asked something
    /// new.
    /// </summary>
    private int showings;

    public QelText TitleText => title_;
    public QelText Description => desc_;
    public Action<bool>? ConfirmCallback { get => confirmCallback_; set => confirmCallback_ = value; }
    public Button ConfirmButton => buttonList_[ConfirmIndex].GetComponent<Button>()!;

    /// <summary>Shows new data, also in a dialog that is open; what it asked before stays unanswered.</summary>
    public void ShowPopup<T>(PopupData<T> data) where T : Component
    {
        QelUISoundPlayer.PlaySound(eUISound.UIOpen_Common, false);
        // Counted here and not after the task's wait, so that Answer sees the change as soon as
        // the callback returns.
        showings++;
        StartTask(CoShowPopup(data));
    }

    private IEnumerator CoShowPopup<T>(PopupData<T> data) where T : Component
    {
        if (!counted) PopupCount.Raise();
        counted = true;
        // Hidden until the new data is in place. OnProcessBackButton takes the hidden frame as a
        // sign that nothing can be answered yet.
        frameRectTransform_.SceneObject.SetActive(false);
        yield return null;
        frameRectTransform_.SceneObject.SetActive(true);
        confirmCallback_ = data.confirmCallback_;
        resourceType_ = data.resourceType_;
        layoutType_ = data.layoutType_;
        (endClose_, canWait_) = (data.endClose_, data.canWait_);
        // An earlier price may have left the button disabled, and ShowPrice doesn't touch it when
        // endClose_ is false.
        ConfirmButton.Interactable = true;
        // Must come before the width is worked out, which needs the new panel, and before
        // CheckCoin, which may replace the sign set here.
        CheckContents(data);
        var frame = frameRectTransform_.GetComponent<LayoutElement>()!;
        float held = content_ == null ? 0 : content_.Rect.Width + FrameRim;
        // The widest demand wins: 620 if nothing asks for more, but 652 for a panel 600 wide, as
        // FrameRim adds 52.
        frame.MinWidth = frame.PreferredWidth = new[] { frameWidth_, data.sizeWidth_, data.contentsSizeDelta_.X, held }.Max();
        CheckTitle(data);
        CheckDesc(data);
        CheckCoin(data);
        CheckButton(data);
        Layouts.Rebuild(frameRectTransform_);
    }

    private void CheckTitle(PopupData data)
    {
        bool shown = ShowRow(TiTleIndex, PopupLayoutType.Title);
        if (shown) title_.text = data.title_ ?? "";
    }

    private void CheckDesc(PopupData data)
    {
        bool shown = ShowRow(DescIndex, PopupLayoutType.Desc);
        if (!shown) return;
        desc_.text = PaperLooks.Inked(data.desc_ ?? "");
        // Six Korean syllables count as 12 and get GreatLetters, seven count as 14 and get
        // Letters.Title. A width above 36 gets ShortLetters, and more than 100 characters get
        // Letters.Large.
        desc_.FontSize = SizeFor(desc_.text);
        // A text that fills the screen is written smaller instead.
        desc_.GetComponent<LayoutElement>()!.PreferredHeight = MathF.Min(desc_.PreferredHeight, LongestDescription);
    }

    /// <summary>The fewer words, the larger. A syllable of Korean is as wide as two letters.</summary>
    private static float SizeFor(string words) =>
        words.Length > LongestShort ? (float)Letters.Large
        : words.Sum(static letter => letter < '\u1100' ? 1 : 2) switch
        {
            <= FewLetters => GreatLetters,
            <= LongestLine => (float)Letters.Title,
            _ => ShortLetters,
        };

    private void CheckContents<T>(PopupData<T> data) where T : Component
    {
        // The panel of the showing before would otherwise stay beside the new one.
        DestroyContent();
        bool holdsPanel = ShowRow(ContentsIndex, PopupLayoutType.Contents);
        bool bringsIt = false;
        var asker = holdsPanel ? null : DialogSigns.Asker(data.sign_, PriceIcon, out bringsIt);
        // A panel has neither crest nor asker; without a panel exactly one of the two is shown,
        // and the scene goes with the asker.
        crest_.SetActive(!holdsPanel && asker is null);
        asker_.SetActive(asker is not null);
        scene_.SceneObject.SetActive(asker is not null);
        medal_.SetActive(!bringsIt);
        if (asker is not null) Looks.Show(figure_, asker);
        // A price below a panel lies on the sheet.
        paper_.Enabled = !holdsPanel;
        // The price row is a child of the paper, so the paper's object must stay active for a
        // panel with a price, even though its picture is off.
        paper_.SceneObject.SetActive(!holdsPanel || (layoutType_ & PopupLayoutType.Coin) != 0);
        if (!holdsPanel)
            ShowSign(data.sign_ is { } matter ? Theme.Icon(matter) : DialogSigns.OfScreen(data.btnType_ == PopupButtonType.All));
        string path = holdsPanel ? UIPrefabPath.GetPrefabPath<T>() : "";
        contentsRectTransform_.DyeSheet(AreaColours.Of(path));
        if (!holdsPanel) return;
        content_ = UIManager.CreateUIObject(path, contentsRectTransform_);
        if (content_ == null) return;
        content_.GetOrAddComponent<LayoutElement>().MinHeight = data.contentsSizeDelta_.Y;
        var component = content_.GetComponent<T>();
        QelDebug.Log(component);
        // Runs before the title, price and buttons are filled in, so a price that the callback
        // sets by RefrechCoin is replaced by data.cost_ in CheckCoin. It isn't called when the
        // panel's own object has no T.
        if (component != null) data.contentsCallback_?.Invoke(component);
    }

    private void CheckCoin(PopupData data)
    {
        if (!ShowRow(CoinIndex, PopupLayoutType.Coin))
        {
            ConfirmButton.Interactable = true;
            return;
        }
        int code = ItemHelper.GetResourceIndex(resourceType_);
        costIcon_.SceneObject.SetActive(code >= 0);
        // Emptied before the return below, so that no earlier price stays when the resource has no
        // item.
        costValue_.text = "";
        if (code < 0) return;
        ShowPrice(data.cost_);
        var item = ItemTable.GetData(code);
        Icon?.At(item.IconFolder).Get(item.Icon, costIcon_);
        // A few of what it costs.
        if (data.sign_ is null) ShowSign(new Sprite("icons/cashshop/handful_" + item.Icon, new(SignPixels)));
    }

    /// <summary>
    /// Empty when no price is shown or the resource has no item.
    /// </summary>
    private string PriceIcon =>
        (layoutType_ & PopupLayoutType.Coin) != 0 && ItemHelper.GetResourceIndex(resourceType_) is >= 0 and var code
            ? ItemTable.GetData(code).Icon
            : "";

    /// <summary>
    /// Sets both the crest and the asker's medal, so callers needn't know which of them is seen.
    /// </summary>
    private void ShowSign(Sprite sign)
    {
        Looks.Show(sign_, sign);
        Looks.Show(topic_, sign);
    }

    /// <summary>Another price, as when the player changes how much he buys.</summary>
    public void RefrechCoin(int cost)
    {
        // Does nothing without a price row or an item, the same conditions under which CheckCoin
        // shows no price.
        if ((layoutType_ & PopupLayoutType.Coin) != 0 && ItemHelper.GetResourceIndex(resourceType_) >= 0) ShowPrice(cost);
    }

    private void ShowPrice(int cost)
    {
        // Who keeps the dialog open says himself what can be paid.
        if (endClose_) ConfirmButton.Interactable = Utill.CheckHaveAtResource(resourceType_, cost);
        costValue_.text = Utill.ColorCheckAtResource(resourceType_, cost, true);
    }

    private void CheckButton(PopupData data)
    {
        // Kept for OnProcessBackButton, which chooses its answer by the buttons shown.
        popupButtonType_ = data.btnType_;
        Show(CancleIndex, PopupButtonType.Cancle, cancleLabel_, data.cancle_);
        Show(ConfirmIndex, PopupButtonType.Confirm, confirmLabel_, data.confirm_);

        void Show(int button, PopupButtonType bit, QelText label, string? text)
        {
            bool shown = (popupButtonType_ & bit) != 0;
            buttonList_[button].SetActive(shown);
            if (shown) label.text = text ?? "";
        }
    }

    /// <summary>
    /// The number of the row and its bit must belong together, as DescIndex and
    /// PopupLayoutType.Desc do; the result tells the caller whether to fill the row.
    /// </summary>
    private bool ShowRow(int row, PopupLayoutType bit)
    {
        bool shown = (layoutType_ & bit) != 0;
        contentsList_[row].SetActive(shown);
        return shown;
    }

    public void OnCancel() => Answer(false);

    public void OnConfirm()
    {
        // The callback is kept here, so confirm can be pressed again, while cancel still answers
        // and closes.
        if (!endClose_)
        {
            confirmCallback_?.Invoke(true);
            return;
        }
        Answer(true);
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        // The question comes one frame after the dialog, and before it nothing can be answered.
        if (!frameRectTransform_.SceneObject.ActiveSelf) return eUIBackProcess.done;
        // Waiting comes first and closes without calling the callback. Otherwise back means cancel
        // if there is such a button, and confirm if that is the only one.
        if (canWait_) Close();
        else if ((popupButtonType_ & PopupButtonType.Cancle) != 0) OnCancel();
        else if ((popupButtonType_ & PopupButtonType.Confirm) != 0) OnConfirm();
        else return eUIBackProcess.pass;
        return eUIBackProcess.done;
    }

    public override void OnSortingOrder(int order)
    {
        // Only ever raises the order: if 100 is asked for and an open pause window has 120, the
        // dialog gets 130.
        foreach (var type in below)
        {
            var window = UIManager.GetUI(type);
            if (window != null && window.IsOpen) order = Math.Max(order, window.SortingOrder + 10);
        }
        SortingOrder = order;
    }

    public override void OnHideUI()
    {
        base.OnHideUI();
        if (counted) PopupCount.Lower();
        counted = false;
    }

    private void Answer(bool confirmed)
    {
        int before = showings;
        var callback = confirmCallback_;
        // Cleared before the call, so a second answer calls nothing, and a callback set during the
        // call isn't wiped afterwards.
        confirmCallback_ = null;
        callback?.Invoke(confirmed);
        // The answer may have led to the next question, in this same dialog.
        if (showings == before) Close();
    }

    /// <summary>
    /// Calls no callback; whoever needs an answer given goes through Answer.
    /// </summary>
    private void Close()
    {
        DestroyContent();
        UIManager.CloseUI(this);
    }

    private void DestroyContent()
    {
        if (content_ != null) Destroy(content_);
        // Dropped at once, so that CoShowPopup doesn't measure a panel that is already given up.
        content_ = null;
    }
}
