using Host;

// Whoever strikes plainly leads in turns with the others of his side. Blows by hand are short: without that they would always come while
// another one is still read.
public partial class DamagePlotter
{
    // Whoever has begun no blow for so long fights no more.
    private const float StrikesAgain = 1.4f;

    // In the order in which they lead, with their last blows.
    private readonly List<(ZORBattleObject Unit, float Begun)> row = [];

    private void Queue(ZORBattleObject unit)
    {
        int place = row.FindIndex(one => one.Unit == unit);
        if (place < 0) row.Add((unit, (float)Clock.Time));
        else row[place] = (unit, (float)Clock.Time);
    }

    private void GoLast(ZORBattleObject unit)
    {
        int place = row.FindIndex(one => one.Unit == unit);
        if (place < 0) return;
        var last = row[place];
        row.RemoveAt(place);
        row.Add(last);
    }

    // While the last blow is still to be seen the field can wait for whose turn it is.
    private bool HasToWait(ZORBattleObject unit)
    {
        float now = (float)Clock.Time;
        if (told.Unit is not { IsDead: false } || now >= (told.IsSkill ? read.Until + Lingers : landed.At + Remembers)) return false;
        foreach (var (other, begun) in row)
        {
            if (other == unit) return false;
            if (other is { IsDead: false, IsThrown: false } && IsFoe(other) == IsFoe(unit) && now < begun + StrikesAgain) return true;
        }
        return false;
    }
}
