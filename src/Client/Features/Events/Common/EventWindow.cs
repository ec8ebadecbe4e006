using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using Event = Qel.Logics.Event;
using User = Qel.Logics.User;

/// <summary>What the popups of events share: they draw themselves when they are shown, listen while they are, and close on Esc.</summary>
public abstract partial class EventWindow : UIBase
{
    protected const int NewDayText = 1020019, EndedText = Texts.EventEnded;

    /// <summary>The seconds between the effect of a claim and the new picture.</summary>
    protected const float eventTime_ = 1;

    /// <summary>The event that it belongs to, whose colour and place it has; none for one that looks as it likes.</summary>
    protected virtual EventData Topic => EventData.None;

    protected virtual string Colour => EventKind.Of(Topic).Colour;

    /// <summary>The drawing that hangs on the corner of the sheet; none for a plain one.</summary>
    protected virtual string Crest => "";

    /// <summary>The place that is the ground of the whole sheet; none for a plain one.</summary>
    protected virtual string Scenery => EventKind.Of(Topic).Scene?.Place ?? "";

    /// <summary>Whether a place is the sheet's ground; the tiles are in its light then.</summary>
    internal bool HasScenery => Scenery.Length > 0;

    public override void OnShowUI()
    {
        base.OnShowUI();
        RegistEvent();
        Dress();
        Init();
        QelUISoundPlayer.PlaySound(eUISound.UIOpen_Event, false);
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        base.OnHideUI();
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public virtual void OnClose() => UIManager.CloseUI(this);

    /// <summary>Stays below the bar with the currencies, which lies above these windows.</summary>
    protected Box EventPopup(PopupSize size, Box title, params ReadOnlySpan<Box?> content)
    {
        const float Tallest = 576, CrestSize = 84;
        if (content is [{ Stretches: true } only]) only.FillsHeight = true;
        var sheet = Kit.Popup(size, title, OnClose, content);
        if (Scenery.Length > 0) FestivalGround.Lay(sheet.Element, Scenery);
        if (Crest.Length > 0) sheet.Over(Kit.Picture(Crest, CrestSize), Alignment.UpperLeft, inset: -CrestSize * 0.36f);
        return sheet.NeedsRoom || Scenery.Length > 0 ? sheet.Height(Tallest) : sheet;
    }

    protected abstract void Init();

    protected virtual void RegistEvent() { }

    protected void Dress() => SceneObject.GetOrAddComponent<ThemeColour>().Colour = Colour;

    /// <summary>For answers, which may come when the window is gone.</summary>
    protected void Redraw()
    {
        if (this != null && IsShow) Init();
    }

    protected void EverySecond(Action tick) => Listen<TimeEvent>(time =>
    {
        if (time.interval == 1) tick();
    });

    /// <summary>Tells of the new day, and closes if the event has ended with the old one.</summary>
    protected void OnDailyReset(EventData kind) => Event.instance.RequestEventList(() =>
    {
        if (this == null || !IsShow) return;
        Dialog.Note(NewDayText);
        Init();
        if (Event.IsValidEventTime(Event.instance.GetEventInfo(kind, false), TimeHelper.GetUtcNow())) return;
        Dialog.Note(EndedText);
        OnClose();
    });

    /// <summary>Asks, and sends the player for gold if he lacks it.</summary>
    protected static void AskForGold(string title, string question, int price, Action agreed) =>
        Dialog.Ask(question, () =>
        {
            if (HasGold(price)) agreed();
        }, title: title);

    protected static bool HasGold(int price)
    {
        if (User.instance.Gold < price) ContentHelper.NeedMoreResources(eResrouceType.Gold);
        return User.instance.Gold >= price;
    }
}
