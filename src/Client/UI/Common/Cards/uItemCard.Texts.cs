/*
 * Writes the card's level, count, names and probability, and moves its other parts where a text
 * changes the room they have. Level and count end in Arrange, which measures them to place the
 * stars beside them. The nickname goes to PlaceStars instead, which shifts the bottom bar and
 * resizes the name band. Text elements may be null, and the setters then leave them out.
 */
using Host;

public partial class uItemCard
{
    public void SetHeroLevel(int level)
    {
        WriteLevel(level < 1 ? "" : NumberTexts.Of(level, Texts.Level.zorSystemString()));
    }

    /// <summary>
    /// Shares textLevel_ with SetHeroLevel, so the later call wins: an upgrade of 0 wipes a level,
    /// too.
    /// </summary>
    public void SetEquipUpgrade(int upgrade)
    {
        WriteLevel(upgrade < 1 ? "" : NumberTexts.Of(upgrade, "+{0}"));
    }

    public void SetItemCount(int count)
    {
        if (textCount_ == null) return;
        // Below 1 the old text stays in place but is switched off.
        textCount_.Enabled = count >= 1;
        if (count >= 1) textCount_.text = NumberTexts.Of(count, "{0:N0}");
        Arrange();
    }

    public void SetItemCount(string text)
    {
        if (textCount_ == null) return;
        textCount_.Enabled = true;
        textCount_.text = text;
        Arrange();
    }

    public void SetName(string name) => Write(textName_, name);
    public void SetName(Qel.Objects.Hero hero) => SetName(hero.GetName());
    public void SetName(Qel.Objects.Spirit spirit) => SetName(spirit.GetName());

    /// <summary>The stars make room for a second line.</summary>
    public void SetNickName(string title)
    {
        if (textNickName_ == null) return;
        textNickName_.text = title;
        PlaceStars(textNickName_);
    }

    /// <summary>Letters of two lines reach so far above their place on a small card.</summary>
    private const float OverSmallName = 9, NameRoom = 42;

    /// <summary>
    /// Once true, it outranks the title's height in PlaceStars, so a nickname written later does
    /// not raise the bar.
    /// </summary>
    private bool hasNoNames;

    private void PlaceStars(QelText title)
    {
        bool isHigh = title.Enabled && title.PreferredHeight > OneLine;
        // The first match wins: without names the bar drops by 42, a title of two lines raises it
        // by the second line's height, a title of one line leaves it at 0, and a switched-off
        // title raises it by 9.
        float more = hasNoNames ? -NameRoom : isHigh ? TwoLines - OneLine : title.Enabled ? 0 : OverSmallName;
        if (bottomObject != null) bottomObject.Rect.AnchoredPosition = new(0, more);
        if (nameBand_ != null) nameBand_.Rect.Hold(Alignment.LowerCenter, 0, 6, LargeWidth - 12, NameBand + more);
    }

    /// <summary>For a card beside the name: its stars lie at the foot, where the name would be.</summary>
    public void LeaveOutNames()
    {
        // Must be set before SetNickName, whose PlaceStars reads it.
        hasNoNames = true;
        SetName("");
        SetNickName("");
    }

    public void SetNickName(Qel.Objects.Hero hero) => SetNickName(hero.GetTitle());
    public void SetNickName(Qel.Objects.Spirit spirit) => SetNickName(spirit.GetTitle());

    public void SetEquipName(string name)
    {
        if (equipName_ == null) return;
        equipName_.Enabled = true;
        equipName_.text = name;
    }

    /// <summary>In percent; takes the place of the bottom bar.</summary>
    public void SetProb(float prob)
    {
        if (probText_ == null) return;
        bool wasShown = probText_.SceneObject.ActiveSelf;
        SetActive(probText_.SceneObject, prob > 0);
        if (prob > 0)
        {
            // Prob 0 does not undo this; whoever clears it must show the bar again.
            SetBottomObject(false);
            // Cut, not rounded: 12.7 gives 12%, 0.4 gives 0%, and 250 gives 100%.
            probText_.text = $"{(int)MathF.Min(prob, 100)}%";
        }
        if (wasShown != prob > 0) Arrange();
    }

    public void SetEventHeroValue(string value)
    {
        SetActive(eventValueTag_, value.Length > 0);
        Write(eventItemValue_, value);
    }

    private void WriteLevel(string text)
    {
        Write(textLevel_, text);
        Arrange();
    }

    private static void Write(QelText? element, string text)
    {
        if (element != null) element.text = text;
    }
}
