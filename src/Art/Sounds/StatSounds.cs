namespace Art.Sounds;

/// <summary>
/// The values of a fighter: "up_" and the name of one that grows, "down_" of one that shrinks. What a value is good for is heard in the
/// instrument, which of them it is in the tune.
/// </summary>
internal static class StatSounds
{
    private delegate Wave Player(Wave wave, float pitch, float start);

    // The tunes as they rise. To fall, they are played backwards and slower.
    private static readonly (string Name, Player Plays, float Step, string Tune)[] stats =
    [
        ("attack", Horn, .09f, "G4 D5 G5"),
        ("addattackamount", Horn, .07f, "G4 G4 G4 D5"),
        ("attackpenrate", Horn, .05f, "D5 E5 D5 A5"),
        ("defence", Shield, .10f, "G4 B4 D5"),
        ("damagereduceamount", Shield, .07f, "G4 G4 D5 D5"),
        ("criticaldefence", Shield, .05f, "B4 E5 A5 B5"),
        ("criticalprob", Glass, .05f, "G5 A5 G5 D6"),
        ("criticaldamage", Glass, .10f, "D5 A5 E6"),
        ("attackspeed", Reed, .035f, "G4 A4 B4 D5 E5 G5"),
        ("movespeed", Reed, .07f, "G4 D5 A4 E5"),
        ("dodgeprob", Reed, .05f, "D5 G4 A5"),
        ("cooldownrate", Wood, .06f, "G4 G4 A4 G4 E5"),
        ("hp", Hum, .10f, "G4 B4 D5 G5"),
    ];

    public static readonly Dictionary<string, Func<ShortSound>> All = new(
        from stat in stats
        from rises in new[] { true, false }
        select KeyValuePair.Create((rises ? "up_" : "down_") + stat.Name, () => Make(stat.Plays, stat.Step, stat.Tune, rises)));

    private static ShortSound Make(Player plays, float step, string tune, bool rises)
    {
        float[] pitches = Wave.Pitches(tune);
        if (!rises)
        {
            Array.Reverse(pitches);
            step *= 1.4f;
        }
        var wave = new Wave(pitches.Length * step + .5f, pitches.Length);
        for (int i = 0; i < pitches.Length; i++) plays(wave, pitches[i], i * step);
        return (rises ? wave.Rush(600, 2800, .2f, .12f, .1f) : wave.Rush(1800, 350, .4f, .05f, .18f)).Room(.6f).Finish(.42f);
    }

    private static Wave Horn(Wave wave, float pitch, float start) =>
        wave.Tone(pitch, .5f, .13f, start, attack: .012f, timbre: Timbre.Horn);

    private static Wave Shield(Wave wave, float pitch, float start) => wave.Strike(pitch, .6f, .10f, start, .9f);

    private static Wave Glass(Wave wave, float pitch, float start) => wave.Strike(pitch * 2, .5f, .13f, start, .1f);

    private static Wave Reed(Wave wave, float pitch, float start) =>
        wave.Tone(pitch, .4f, .06f, start, pitch * 1.06f, timbre: Timbre.Reed);

    private static Wave Wood(Wave wave, float pitch, float start) => wave.Strike(pitch, .7f, .03f, start, .6f);

    private static Wave Hum(Wave wave, float pitch, float start) =>
        wave.Tone(pitch, .5f, .2f, start, attack: .04f, timbre: Timbre.Warm);
}
