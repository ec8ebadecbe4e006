using System.Collections.Frozen;

namespace Art.Sounds;

/// <summary>Short sounds by name. An unknown name gets the sound that suits the words in it, if any does.</summary>
public static class SoundEffects
{
    private static readonly FrozenDictionary<string, Func<SoundData>> sounds = new Dictionary<string, Func<SoundData>>
    {
        ["click"] = () => new Wave(.12f).Strike(880, .8f, .022f, hardness: .2f).Tone(440, .4f, .03f).Finish(.5f),
        ["tab"] = () => new Wave(.14f).Strike(660, .8f, .03f, hardness: .2f).Finish(.45f),
        ["open"] = () => new Wave(.5f).Rush(500, 1800, .12f, .08f, .08f).Strike(587.3f, .6f, .09f, .02f).Strike(880, .6f, .12f, .09f).Room(.5f).Finish(.5f),
        ["close"] = () => new Wave(.45f).Rush(1600, 400, .12f, .03f, .08f).Strike(783.99f, .5f, .07f).Strike(523.25f, .6f, .10f, .07f).Room(.5f).Finish(.45f),
        ["error"] = () => new Wave(.45f).Tone(233.1f, .6f, .07f, attack: .008f, timbre: Timbre.Warm).Tone(196, .7f, .10f, .13f, attack: .008f, timbre: Timbre.Warm).Finish(.5f),
        ["confirm"] = () => new Wave(.7f).Strike(523.25f, .6f, .10f).Strike(783.99f, .7f, .18f, .08f).Room(.6f).Finish(.55f),
        ["coin"] = () => new Wave(.6f).Strike(1318.5f, .5f, .05f, hardness: .5f).Strike(1760, .6f, .16f, .07f, .5f).Room(.4f).Finish(.45f),
        ["equip"] = () => new Wave(.4f).Rush(900, 2600, .3f, .02f, .05f).Strike(392, .6f, .05f, .04f, .6f).Strike(1174.7f, .3f, .10f, .06f, .6f).Finish(.55f),
        ["reward"] = () => Rising([523.25f, 659.26f, 783.99f, 1046.5f], .085f, .30f).Rush(3000, 6500, .05f, .3f, .3f, .1f).Room(.8f).Finish(.6f),
        ["levelup"] = () => Rising([392, 523.25f, 659.26f, 783.99f, 1046.5f, 1318.5f], .07f, .35f).Tone(261.6f, .35f, .5f, attack: .05f, timbre: Timbre.Warm).Room(.9f).Finish(.6f),
        ["notice"] = () => new Wave(.7f).Strike(987.77f, .5f, .16f).Strike(1318.5f, .5f, .22f, .11f).Room(.7f).Finish(.45f),

        ["swing"] = () => new Wave(.30f, 1).Rush(500, 1500, .8f, .07f, .05f, width: .9f).Finish(.45f),
        ["hit"] = () => Blow(150, .11f).Rush(2400, 700, .5f, .002f, .035f).Finish(.7f),
        ["hit-blade"] = () => Blow(190, .08f).Rush(5200, 2200, .5f, .002f, .05f).Strike(1567.98f, .12f, .10f, hardness: .7f).Finish(.65f),
        ["hit-blunt"] = () => Blow(95, .17f).Rush(700, 250, .8f, .002f, .06f).Finish(.75f),
        ["hit-arrow"] = () => Blow(260, .05f).Rush(3400, 1200, .6f, .001f, .025f).Finish(.55f),
        ["hit-critical"] = () => Blow(80, .20f).Rush(4200, 900, .7f, .002f, .10f).Strike(1174.7f, .18f, .22f, .01f, .8f).Room(.5f).Finish(.8f),
        ["block"] = () => Blow(210, .06f).Strike(740, .5f, .11f, hardness: .8f).Strike(1108.7f, .3f, .08f, .004f, .8f).Finish(.6f),
        ["death"] = () => new Wave(.9f, 4).Tone(330, .5f, .22f, glideTo: 98, attack: .01f, timbre: Timbre.Warm).Rush(900, 200, .35f, .05f, .20f, .12f).Tone(70, .8f, .10f, .38f, 45).Room(.4f).Finish(.6f),

        ["cast"] = () => new Wave(1.0f, 5).Rush(400, 3200, .35f, .55f, .12f, width: .6f).Tone(220, .30f, .8f, glideTo: 440, attack: .3f, timbre: Timbre.Warm).Tone(330, .22f, .8f, glideTo: 660, attack: .35f).Room(.8f).Finish(.55f),
        ["fire"] = () => new Wave(1.1f, 6).Rush(300, 900, .9f, .08f, .28f, width: 1.4f).Rush(1800, 700, .35f, .05f, .2f).Tone(75, .7f, .2f, .03f, 48).Room(.4f).Finish(.7f),
        ["water"] = () => Drops([620, 840, 560, 990, 730]).Rush(700, 1500, .35f, .10f, .22f, width: .8f).Room(.7f).Finish(.6f),
        ["wood"] = () => new Wave(.9f, 8).Rush(1400, 2600, .35f, .15f, .18f, width: 1.2f).Strike(311.1f, .5f, .10f, .05f, .5f).Strike(392, .4f, .12f, .14f, .5f).Strike(466.2f, .4f, .14f, .22f, .5f).Room(.6f).Finish(.6f),
        ["light"] = () => Rising([783.99f, 987.77f, 1174.7f, 1567.98f], .05f, .35f).Rush(3500, 7000, .06f, .2f, .3f).Room(1).Finish(.55f),
        ["dark"] = () => new Wave(1.1f, 10).Tone(110, .6f, .35f, glideTo: 82, attack: .06f, timbre: Timbre.Reed).Tone(116.5f, .4f, .35f, glideTo: 87, attack: .08f, timbre: Timbre.Warm).Rush(900, 250, .4f, .12f, .3f, width: .5f).Room(.9f).Finish(.6f),
        ["heal"] = () => Rising([523.25f, 587.33f, 783.99f, 880, 1046.5f], .10f, .28f).Tone(261.6f, .25f, .5f, attack: .15f, timbre: Timbre.Warm).Room(.9f).Finish(.5f),
        ["buff"] = () => new Wave(.8f, 11).Tone(293.7f, .4f, .3f, glideTo: 587.3f, attack: .04f, timbre: Timbre.Warm).Strike(1174.7f, .3f, .2f, .18f).Room(.7f).Finish(.5f),
        ["debuff"] = () => new Wave(.8f, 12).Tone(440, .4f, .3f, glideTo: 196, attack: .03f, timbre: Timbre.Warm).Rush(1200, 300, .25f, .08f, .2f).Room(.6f).Finish(.5f),
        ["appear"] = () => new Wave(.9f, 13).Rush(600, 4000, .3f, .22f, .12f, width: .7f).Strike(659.26f, .4f, .2f, .24f).Tone(90, .5f, .10f, .26f, 55).Room(.7f).Finish(.55f),

        ["step"] = () => Step(260, .030f),
        ["step-grass"] = () => new Wave(.16f, 15).Rush(1800, 1100, .6f, .012f, .03f, width: 1.3f).Tone(85, .25f, .025f).Finish(.22f),
        ["step-snow"] = () => new Wave(.2f, 16).Rush(2600, 900, .6f, .02f, .045f, width: .7f).Rush(3400, 1500, .3f, .01f, .03f, .04f).Finish(.22f),
        ["step-stone"] = () => Step(420, .022f),
        ["foot_dirt"] = () => March(1200, 500),
        ["foot_grass"] = () => March(1800, 1100),
        ["foot_ice"] = () => March(4200, 2400),
        ["foot_land"] = () => March(2100, 800),
        ["foot_snow"] = () => March(2600, 900),
        ["foot_swamp"] = () => March(700, 300),
        ["land"] = () => new Wave(.3f, 17).Tone(90, 1, .05f, glideTo: 52).Rush(500, 200, .5f, .003f, .06f).Finish(.5f),

        ["battle-start"] = () => new Wave(1.6f, 18).Tone(196, .5f, .5f, attack: .05f, timbre: Horn).Tone(293.7f, .5f, .6f, .22f, attack: .05f, timbre: Horn).Tone(65, .8f, .2f).Tone(65, .8f, .25f, .22f).Room(.9f).Finish(.6f),
        ["defeat"] = () => new Wave(2.2f, 19).Tone(293.7f, .4f, .45f, attack: .05f, timbre: Timbre.Warm).Tone(261.6f, .4f, .45f, .35f, attack: .05f, timbre: Timbre.Warm).Tone(196, .5f, .7f, .7f, attack: .06f, timbre: Timbre.Warm).Room(1).Finish(.5f),
        ["summon"] = () => Rising([261.63f, 392, 523.25f, 659.26f, 783.99f, 1046.5f, 1318.5f], .11f, .45f).Rush(400, 6000, .20f, .8f, .3f, width: .8f).Room(1).Finish(.6f),
    }.ToFrozenDictionary(StringComparer.OrdinalIgnoreCase);

    /// <summary>Words in unknown names and what they sound like; the first that fits counts.</summary>
    private static readonly (string Word, string Sound)[] hints =
    [
        ("close", "close"), ("cancel", "close"), ("open", "open"), ("popup", "open"), ("error", "error"), ("fail", "error"), ("warn", "error"), ("reward", "reward"), ("get", "reward"),
        ("level", "levelup"), ("rankup", "levelup"), ("gold", "coin"), ("buy", "coin"), ("sell", "coin"), ("equip", "equip"), ("alarm", "notice"), ("notice", "notice"), ("ok", "confirm"),
        ("crit", "hit-critical"), ("arrow", "hit-arrow"), ("hammer", "hit-blunt"), ("sword", "hit-blade"), ("slash", "hit-blade"), ("block", "block"), ("guard", "block"), ("hit", "hit"), ("attack", "swing"),
        ("heal", "heal"), ("debuff", "debuff"), ("buff", "buff"), ("fire", "fire"), ("flame", "fire"), ("ice", "water"), ("water", "water"), ("light", "light"), ("dark", "dark"), ("skill", "cast"), ("cast", "cast"),
        ("death", "death"), ("spawn", "appear"), ("step", "step"), ("foot", "step"), ("summon", "summon"), ("gacha", "summon"), ("start", "battle-start"), ("lose", "defeat"), ("defeat", "defeat"),
    ];

    private static Timbre Horn { get; } = Timbre.Falling(7, 1.5f);

    public static IReadOnlyCollection<string> Names => sounds.Keys;

    public static bool Has(string name) => Find(name) != null;

    public static SoundData Make(string name) => (Find(name) ?? throw new ArgumentException($"There is no sound '{name}'."))();

    private static Func<SoundData>? Find(string name) =>
        sounds.GetValueOrDefault(name) ?? sounds.GetValueOrDefault(Array.Find(hints, hint => name.Contains(hint.Word, StringComparison.OrdinalIgnoreCase)).Sound ?? "");

    // A whole party's steps, which go round.
    private static SoundData March(float from, float to) =>
        new Wave(.62f, (int)from).Rush(from, to, .6f, .012f, .03f).Rush(from * .9f, to, .35f, .012f, .03f, .13f).Rush(from, to * .9f, .55f, .012f, .03f, .31f)
            .Rush(from * 1.1f, to, .3f, .012f, .03f, .46f).Tone(85, .25f, .025f).Tone(80, .25f, .025f, .31f).Finish(.25f);

    private static Wave Blow(float pitch, float fade) => new Wave(.5f, (int)pitch).Tone(pitch, 1, fade, glideTo: pitch * .45f, attack: .001f);

    private static SoundData Step(float pitch, float fade) => new Wave(.14f, (int)pitch).Rush(pitch * 5, pitch * 2, .5f, .002f, fade).Tone(pitch * .4f, .5f, fade).Finish(.22f);

    private static Wave Rising(ReadOnlySpan<float> pitches, float step, float fade)
    {
        var wave = new Wave(pitches.Length * step + fade * 3.5f, pitches.Length);
        for (int i = 0; i < pitches.Length; i++) wave.Strike(pitches[i], .5f, fade, i * step, .22f);
        return wave;
    }

    private static Wave Drops(ReadOnlySpan<float> pitches)
    {
        var wave = new Wave(1, 7);
        for (int i = 0; i < pitches.Length; i++) wave.Tone(pitches[i], .4f, .05f, i * .065f, pitches[i] * 1.6f);
        return wave;
    }
}
