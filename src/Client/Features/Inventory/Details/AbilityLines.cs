using Host;
using Qel.Shared;
using static Kit;

/// <summary>One status of a piece: its main one, or an option by its number.</summary>
internal readonly record struct Ability(StatusType Type, float Value, AttackType Attack)
{
    public const int Main = -1;

    public string Name => Utill.GetOptionString(Type, Attack);
    public string Amount => ItemHelper.GetPlusValueTypeOfStatus(Value, Type, false);

    public static Ability Of(long heroId, long serial, int option) => uItemStatus_Slot.Find(heroId, serial) is not { } piece ? default
        : option == Main ? new(piece.GetBaseStatusType(), piece.GetBaseStatusValue(), piece.AttackType)
        : new(piece.GetExtraStatusType(option), piece.GetExtraStatusValue(option), piece.AttackType);
}

public partial class uItemDetails_abilitySlot : Component, ILook
{
    [Ui] private QelText abilityName_, abilityValue_;

    Box ILook.Look() => Row(Label(out abilityName_).Grow(), Value(out abilityValue_).Right());

    public void InitExtraStatus(long heroId, long serial, int optionIndex)
    {
        var ability = Ability.Of(heroId, serial, optionIndex);
        SceneObject.SetActive(ability.Type != StatusType.None);
        if (ability.Type != StatusType.None) (abilityName_.text, abilityValue_.text) = (ability.Name, ability.Amount);
    }
}

/// <summary>A status with an arrow where it beats the same status of what the hero wears.</summary>
public partial class uItemEquip_abilitySlot : Component, ILook
{
    [Ui] private QelText itemStat_;
    [Ui] private SceneObject arrow_;

    Box ILook.Look() => Row(Label(out itemStat_), Picture("plus", 20).As(out arrow_).Hidden());

    private void Show(Ability own, Ability worn)
    {
        SceneObject.SetActive(true);
        itemStat_.text = $"{own.Name} {own.Amount}";
        arrow_.SetActive(own.Type == worn.Type && own.Value > worn.Value);
    }
}
