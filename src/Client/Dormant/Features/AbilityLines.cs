/*
 * Shows the statuses of equipment pieces as lines of text. Ability.Of looks a piece up by hero and
 * serial and reads its main status or one option; the slot components turn the result into a name,
 * an amount and, in one of them, an arrow. uItemDetails_abilityInfo remembers one piece and fills
 * its slots with the options from 0 up.
 */
using Host;
using Qel.Shared;
using static Kit;

/// <summary>One status of a piece: its main one, or an option by its number.</summary>
internal readonly record struct Ability(StatusType Type, float Value, AttackType Attack)
{
    /// <summary>
    /// Lies below the option numbers, which start at 0, so one parameter can carry both.
    /// </summary>
    public const int Main = -1;

    public string Name => Utill.GetOptionString(Type, Attack);
    public string Amount => ItemHelper.GetPlusValueTypeOfStatus(Value, Type, false);

    /// <summary>
    /// A piece that isn't found gives default instead of failing. The piece's attack type goes
    /// along with either kind of status because Name needs it.
    /// </summary>
    public static Ability Of(long heroId, long serial, int option) => uItemStatus_Slot.Find(heroId, serial) is not { } piece ? default
        : option == Main ? new(piece.GetBaseStatusType(), piece.GetBaseStatusValue(), piece.AttackType)
        : new(piece.GetExtraStatusType(option), piece.GetExtraStatusValue(option), piece.AttackType);
}

public class uItemDetails_abilitySlot : Component, ILook
{
    [Ui] private QelText abilityName_, abilityValue_;

    Box ILook.Look() => Row(Label(out abilityName_).Grow(), Value(out abilityValue_).Right());

    public void InitBaseStatus(long heroId, long serial) => InitExtraStatus(heroId, serial, Ability.Main);

    public void InitExtraStatus(long heroId, long serial, int optionIndex)
    {
        var ability = Ability.Of(heroId, serial, optionIndex);
        // A slot without a status is hidden and keeps its old text, which is replaced before it
        // matters again.
        SceneObject.SetActive(ability.Type != StatusType.None);
        if (ability.Type != StatusType.None) (abilityName_.text, abilityValue_.text) = (ability.Name, ability.Amount);
    }
}

/// <summary>A status with an arrow where it beats the same status of what the hero wears.</summary>
public class uItemEquip_abilitySlot : Component, ILook
{
    [Ui] private QelText itemStat_;
    [Ui] private SceneObject arrow_;

    Box ILook.Look() => Row(Label(out itemStat_), Picture("plus", 20).As(out arrow_).Hidden());

    public void InitBaseStatus(long heroId, long serial) => InitExtraStatus(heroId, serial, Ability.Main);
    public void InitExtraStatus(long heroId, long serial, int optionIndex) => Show(Ability.Of(heroId, serial, optionIndex), default);

    public void InitBasicCompare(long heroId, long serial, long destSerial) =>
        Show(Ability.Of(heroId, serial, Ability.Main), Ability.Of(heroId, destSerial, Ability.Main));

    public void InitOptionCompare(long heroId, long serial, int optionIndex, long destSerial)
    {
        var own = Ability.Of(heroId, serial, optionIndex);
        // Options are matched by type, not by position: option 0 may be compared with option 3 of
        // the worn piece. A missing piece gives null, which fails the pattern just as a negative
        // index does.
        Show(
            own,
            uItemStatus_Slot.Find(heroId, destSerial)?.GetStatusOptionIndex(own.Type) is >= 0 and { } same
                ? Ability.Of(heroId, destSerial, same)
                : default
        );
    }

    private void Show(Ability own, Ability worn)
    {
        SceneObject.SetActive(true);
        itemStat_.text = $"{own.Name} {own.Amount}";
        // Only a greater value of the same type counts: 12 against 10 shows the arrow, 10 against
        // 10 doesn't.
        arrow_.SetActive(own.Type == worn.Type && own.Value > worn.Value);
    }
}

public class uItemStatus_ExtraSlot : uItemDetails_abilitySlot
{
    /// <summary>
    /// Takes the serial first, unlike InitExtraStatus; both are long, so the compiler won't notice
    /// a swap.
    /// </summary>
    public void Init(long serial, long heroId, int optionIndex) => InitExtraStatus(heroId, serial, optionIndex);
}

/// <summary>All options of a piece.</summary>
public class uItemDetails_abilityInfo : Component, ILook
{
    private const int MostOptions = 5;

    [Ui] private List<uItemDetails_abilitySlot> statList_;

    private long serial_ = -1, heroId_;

    Box ILook.Look() => Column(Several(out statList_, MostOptions)).Tight();

    public void Init(long serial, long heroId)
    {
        (serial_, heroId_) = (serial, heroId);
        // A missing piece leaves the slots as they were, though its numbers are already stored for
        // UpdateList.
        if (uItemStatus_Slot.Find(heroId, serial) is null) QelDebug.LogError($"[ serial : {serial}] item is null");
        else UpdateList();
    }

    public void UpdateList()
    {
        // Goes through all slots, not just the piece's options, so that lines left from an earlier
        // piece are refreshed or hidden.
        for (int i = 0; i < statList_.Count; i++) statList_[i].InitExtraStatus(heroId_, serial_, i);
    }
}
