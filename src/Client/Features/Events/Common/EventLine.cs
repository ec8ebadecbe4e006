using Host;
using Qel.Shared;
using static Kit;
using Event = Qel.Logics.Event;

/// <summary>A line of a list of goals: what is asked, how far the player is, the reward, and what he can do about it.</summary>
public abstract class EventLine : QelUIScenelet, ILook
{
    private const float NearShare = 0.6f, GoWidth = 108, Quiet = 0.55f;

    [Ui] private Image icon_, farSign_;
    [Ui] private QelText title_, desc_, count_, farWords_;
    [Ui] private UIProgressbar progressBar_;
    [Ui] private uItemCard itemSlot_, itemSlot2_;
    [Ui] private SceneObject ground_, rewardBtn_, goToBtn_, waitBtn_, far_, near_, complete_, next_;

    protected enum Offer { Claim, Go, Wait, Done }

    protected readonly record struct Parts(
        Box Icon, Box Title, Box About, Box Gauge, Box Count, Box Reward, Box SecondReward, Box Action);

    Box ILook.Look() => Arrange(new(
        Picture(out icon_, "none", 48).Hidden(), Value(out title_), Note(out desc_),
        Gauge(out progressBar_).Height(20), Label(out count_).Sized(Letters.Small),
        Widget(out itemSlot_), Widget(out itemSlot2_).Hidden(),
        Column(
            Button(OnClaim, "Events.claim").Main().As(out rewardBtn_).Hidden(),
            // Less wide, so that what can be claimed stands out.
            Row(Button(OnGo, "Events.go").Width(GoWidth)).Center().As(out goToBtn_).Hidden(),
            Row(
                    Mark("standing", Picture(out farSign_, "lock", 22), Label(out farWords_).Says("Events.wait")).As(out far_),
                    Mark("standing-near", Picture("hourglass", 22), Label("Events.near")).As(out near_).Hidden())
                .Center().Height(48).OnClick(OnWait).As(out waitBtn_).Hidden(),
            Mark("standing-done", Picture("check", 24), Label("Events.done")).As(out complete_)).Center().Width(140))).As(out ground_)
            .Over(new Box("next") { FillsWidth = true, FillsHeight = true }.On("selected").As(out next_).Hidden());

    /// <summary>How things stand, where a button could be: a sign and a word on a small plate.</summary>
    private static Box Mark(string plate, Box sign, Box words) =>
        Row(sign, words.KeepSize()).Gap(6).Center().On(plate).Pad(8, 2).Height(38);

    /// <summary>A line, unless the event has a picture of its own for its goals. Every part belongs into it.</summary>
    protected virtual Box Arrange(Parts parts) => Strip(
        parts.Icon,
        Column(parts.Title, parts.About, Row(parts.Gauge, parts.Count)).Flush().Left().Grow(),
        parts.Reward.Size(RewardSize), parts.SecondReward.Size(RewardSize), parts.Action).Pad(14, 5).Height(RewardSize + 10);

    /// <summary>The line is as high as that needs.</summary>
    protected virtual float RewardSize => 72;

    /// <summary>The numbers of a list have as much room, so that its bars are equally long.</summary>
    protected virtual float CountRoom => 104;

    /// <summary>Smaller letters that are read on a coloured ground.</summary>
    protected static Box SmallLetters(Box text)
    {
        text.Element.GetComponent<Text>()!.Style = LetterStyle.Bold;
        return text.Sized(Letters.Body);
    }

    /// <summary>The numbers above their gauge, where there is little room.</summary>
    protected static Box Numbered(Parts parts) =>
        Column(parts.Count.Sized(Letters.Body).Center().Height(20), parts.Gauge.Height(16)).Flush().Height(38);

    /// <summary>For a line that stands below a list of others: its parts are below theirs.</summary>
    public static Box BelowList(Box line)
    {
        var row = Row(line);
        row.Element.GetComponent<LayoutGroup>()!.Padding = new(8, 16, 0, 0);
        return row;
    }

    /// <summary>What it lies on; one that can be claimed may shine. Nothing where it stands free.</summary>
    protected virtual string Ground(bool isDue) => "card";

    public abstract void OnClaim();
    public virtual void OnGo() { }
    public virtual void OnWait() => Dialog.Note(NotYetText);

    protected virtual int NotYetText => 11000572;

    protected virtual bool GlowsWhenDue => false;

    protected uItemCard RewardCard => itemSlot_;

    /// <summary>What its effects shine on.</summary>
    protected virtual Component Prize => itemSlot_;

    protected static Offer OfferFor(EventState state) =>
        state switch
        {
            EventState.Rewardable => Offer.Claim,
            EventState.Rewarded => Offer.Done,
            _ => Offer.Wait,
        };

    protected void Show(string title, string description, int item, int count, Offer offer)
    {
        (title_.text, desc_.text) = (title, description);
        desc_.SceneObject.SetActive(description.Length > 0);
        ShowPrize(item, count, offer == Offer.Done);
        Prize.Shine(offer == Offer.Claim && GlowsWhenDue);
        if (Ground(offer == Offer.Claim) is { Length: > 0 } ground) Looks.Panel(ground_, ground);
        rewardBtn_.SetActive(offer == Offer.Claim);
        goToBtn_.SetActive(offer == Offer.Go);
        waitBtn_.SetActive(offer == Offer.Wait);
        complete_.SetActive(offer == Offer.Done);
        ShowNear(false);
    }

    protected virtual void ShowPrize(int item, int count, bool isTaken) => itemSlot_.ShowReward(item, count, isTaken);

    /// <param name="text">In the place of the two numbers.</param>
    protected void ShowProgress(long done, int goal, string? text = null)
    {
        count_.SceneObject.GetOrAddComponent<LayoutElement>().MinWidth = CountRoom;
        progressBar_.SceneObject.SetActive(true);
        count_.SceneObject.SetActive(true);
        progressBar_.Value = goal <= 0 ? 1 : Math.Clamp((float)done / goal, 0, 1);
        ShowNear(progressBar_.Value >= NearShare);
        count_.text = text ?? $"{Utill.GetNumericString(done)}/{Utill.GetNumericString(goal)}";
    }

    /// <summary>Of goals that are reached one after the other only the next stands out.</summary>
    protected void ShowTurn(bool isNext)
    {
        next_.SetActive(isNext && Ground(false).Length > 0);
        (farWords_.Caption, farWords_.Color) = isNext ? ("Events.wait", Theme.Gold) : ("Events.later", Theme.Muted);
        Looks.Show(farSign_, Theme.Icon(isNext ? "hourglass" : "lock"));
        far_.GetOrAddComponent<CanvasGroup>().Alpha = isNext ? 1 : Quiet;
    }

    private void ShowNear(bool isNear)
    {
        far_.SetActive(!isNear);
        near_.SetActive(isNear);
    }

    /// <summary>Shows a condition in the place of the progress, where something else tells that.</summary>
    protected void ShowCondition(string text)
    {
        progressBar_.SceneObject.SetActive(false);
        count_.SceneObject.SetActive(text.Length > 0);
        count_.text = text;
    }

    /// <summary>Colours the numbers of a line that is written on paper.</summary>
    protected void TintCount(Offer offer) => count_.Color = offer == Offer.Wait ? Parchment.Worse : Parchment.Better;

    protected void ShowSecondReward(int item, int count, bool isTaken)
    {
        if (item > 0) itemSlot2_.ShowReward(item, count, isTaken);
        else itemSlot2_.SceneObject.SetActive(false);
    }

    /// <summary>Shows the drawing of the deed that an event counts.</summary>
    protected void ShowDeed(EventData counted)
    {
        icon_.SceneObject.SetActive(true);
        Looks.Show(icon_, Theme.Icon(Event.DeedOf(counted).Drawing));
    }

    /// <summary>Closes the windows of events behind a player who goes to do a deed.</summary>
    protected void Leave(bool isOnHisWay)
    {
        if (!isOnHisWay || ParentUIBase is not { } window) return;
        foreach (var popup in (eUIType[])[window.UIType, eUIType.lobby_EventPopup])
            if (UIManager.GetUI(popup) != null) UIManager.CloseUI(popup);
    }

    protected void ShowIcon(string folder, string icon)
    {
        icon_.SceneObject.SetActive(true);
        QelIcon?.GetIcon(folder, icon, icon_);
    }
}
