using Host;
using Qel.Objects;
using Qel.Shared;
using static Kit;

/// <summary>Attack, defence and life of a unit.</summary>
public class uTooltipPopup_UnitStatInfo : QelUIScenelet, ILook
{
    private const int AttackText = 30000060, DefenceText = 30000061, HealthText = 30000068;

    [Ui] private QelText attackValue_;
    [Ui] private QelText defenseValue_;
    [Ui] private QelText hpValue_;

    public void Init(Qel.Objects.Hero? hero)
    {
        if (hero is null) return;
        Write(attackValue_, StatusType.Attack);
        Write(defenseValue_, StatusType.Defence);
        Write(hpValue_, StatusType.HP);

        void Write(QelText text, StatusType type) => text.text = Utill.GetNumericString((int)MathF.Floor(hero.GetStatusValue(type)));
    }

    Box ILook.Look() =>
        Arrange([
            Stat("sword", AttackText, out attackValue_),
            Stat("shield", DefenceText, out defenseValue_),
            Stat("heart", HealthText, out hpValue_),
        ]);

    protected virtual Box Arrange(Box[] values) => Row(values);

    /// <summary>There is room for the names of the values.</summary>
    protected virtual bool SaysNames => false;

    private Box Stat(string icon, int name, out QelText value) =>
        SaysNames
            ? Row(Picture(icon, 32), Label(name).KeepSize(), Value(out value).Right().Grow()).On("pill").Pad(14, 8)
            : Row(Picture(icon, 32), Value(out value).Center().Grow()).On("pill").Padded(8);
}

/// <summary>Attack, defence and life of a unit, each with its name.</summary>
public class NamedUnitStats : uTooltipPopup_UnitStatInfo
{
    protected override bool SaysNames => true;
}
