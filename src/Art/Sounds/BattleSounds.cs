namespace Art.Sounds;

/// <summary>Weapons, blows, elements and steps. A blow's knock lies high enough for small speakers.</summary>
internal static class BattleSounds
{
    private static readonly Timbre warm = Timbre.Warm;

    public static readonly Dictionary<string, Func<ShortSound>> All = new()
    {
        ["swing"] = static () => new Wave(.30f, 1).Rush(700, 2200, .8f, .07f, .05f, width: .9f).Finish(.35f),
        ["cut-in"] = static () => new Wave(.6f, 2).Rush(400, 4000, .8f, .3f, .06f, width: .7f).Tone(110, .5f, .12f, .3f, 60).Finish(.5f),
        ["cut-out"] = static () => new Wave(.5f, 3).Rush(3500, 500, .7f, .03f, .2f, width: .7f).Finish(.4f),

        ["hit"] = static () => Blow(150, .07f).Rush(2400, 700, 3, .001f, .035f).Finish(.65f),
        ["hit_cut"] = static () => Blow(190, .04f).Rush(5200, 2200, 2.2f, .001f, .05f).Strike(1567.98f, .3f, .10f, hardness: .7f)
            .Finish(.6f),
        ["hit_blow"] = static () => Blow(105, .10f).Tone(300, .5f, .045f, glideTo: 190, attack: .001f).Rush(1300, 500, 5, .001f, .06f)
            .Finish(.7f),
        ["hit_pierce"] = static () => Blow(300, .03f).Rush(3400, 1200, 3, .001f, .03f).Strike(620, .3f, .05f).Finish(.55f),
        ["hit_magic"] = static () => Blow(240, .05f).Tone(1200, .4f, .09f, glideTo: 500, attack: .002f, timbre: Timbre.Reed)
            .Rush(2800, 1000, 2, .002f, .06f).Finish(.55f),
        ["hit_fire"] = static () => Blow(170, .06f).Rush(900, 500, 3, .01f, .14f, width: 1.4f).Rush(2600, 1000, 2, .001f, .05f).Finish(.6f),
        ["hit_water"] = static () => Blow(220, .05f).Tone(500, .5f, .06f, .02f, 1100).Tone(700, .4f, .05f, .07f, 1400)
            .Rush(1800, 800, 2, .002f, .09f).Finish(.58f),
        ["hit_wood"] = static () => Blow(200, .04f).Strike(392, .7f, .06f, hardness: .6f).Strike(523, .4f, .07f, .05f, .6f)
            .Rush(1800, 900, 2, .001f, .04f).Finish(.6f),
        ["hit_light"] = static () => Blow(230, .04f).Strike(1174.7f, .5f, .16f, .01f, .4f).Strike(1568, .4f, .2f, .04f, .4f)
            .Rush(5000, 2500, 2, .001f, .05f).Finish(.55f),
        ["hit_dark"] = static () => Blow(140, .08f).Tone(330, .5f, .14f, glideTo: 180, timbre: Timbre.Reed)
            .Rush(1200, 350, 3, .002f, .1f, width: .6f).Finish(.6f),

        ["cast"] = static () => new Wave(1, 5).Rush(400, 3200, .35f, .55f, .12f, width: .6f)
            .Tone(220, .30f, .8f, glideTo: 440, attack: .3f, timbre: warm)
            .Tone(330, .22f, .8f, glideTo: 660, attack: .35f).Room(.8f).Finish(.45f),
        ["skill"] = static () => new Wave(.7f, 6).Rush(600, 3200, .5f, .12f, .1f, width: .7f).Strike(587, .4f, .15f, .1f)
            .Strike(880, .4f, .2f, .14f).Room(.6f).Finish(.5f),
        ["ready"] = static () => Wave.Notes("A5 E6 A6", .05f, .3f, .3f).Room(.9f).Finish(.4f),
        ["ultimate"] = static () => new Wave(1.6f, 7).Rush(200, 5000, .6f, .5f, .1f, width: .7f).Tone(82, .9f, .35f, .5f, 50)
            .Rush(3500, 600, 1.5f, .002f, .2f, .5f)
            .Tone(294, .4f, .6f, .5f, attack: .02f, timbre: Timbre.Horn).Tone(440, .4f, .6f, .5f, attack: .02f, timbre: Timbre.Horn)
            .Room(.8f).Finish(.65f),
        ["boss"] = static () => new Wave(2.4f, 8).Tone(73.4f, .9f, .7f, glideTo: 55, attack: .02f, timbre: Timbre.Reed)
            .Tone(155.6f, .5f, .7f, .1f, 110, .05f, Timbre.Horn)
            .Tone(110, .9f, .2f, 0, 55).Tone(110, .9f, .25f, .7f, 50).Rush(900, 200, .6f, .3f, .5f, .1f).Room(1).Finish(.65f),

        ["fire"] = static () => new Wave(1.1f, 9).Rush(500, 1200, .9f, .08f, .28f, width: 1.4f).Rush(2200, 900, .5f, .05f, .2f)
            .Tone(90, .4f, .15f, .03f, 55).Room(.4f).Finish(.55f),
        ["water"] = static () => Wave.Drops([620, 840, 560, 990, 730]).Rush(700, 1500, .35f, .10f, .22f, width: .8f).Room(.7f).Finish(.5f),
        ["wood"] = static () => new Wave(.9f, 10).Rush(1400, 2600, .35f, .15f, .18f, width: 1.2f).Strike(311.1f, .5f, .10f, .05f, .5f)
            .Strike(392, .4f, .12f, .14f, .5f)
            .Strike(466.2f, .4f, .14f, .22f, .5f).Room(.6f).Finish(.5f),
        ["light"] = static () => Wave.Notes("G5 B5 D6 G6", .05f, .35f).Rush(3500, 7000, .06f, .2f, .3f).Room(1).Finish(.45f),
        ["dark"] = static () => new Wave(1.1f, 11).Tone(165, .6f, .35f, glideTo: 110, attack: .06f, timbre: Timbre.Reed)
            .Tone(175, .4f, .35f, glideTo: 117, attack: .08f, timbre: warm)
            .Rush(1200, 300, .5f, .12f, .3f, width: .5f).Room(.9f).Finish(.5f),

        ["land"] = static () => new Wave(.3f, 17).Tone(110, .8f, .05f, glideTo: 60).Rush(900, 300, .9f, .002f, .06f).Finish(.5f),
        ["foot_dirt"] = static () => March(1200, 500),
        ["foot_grass"] = static () => March(1800, 1100),
        ["foot_ice"] = static () => March(4200, 2400),
        ["foot_land"] = static () => March(2100, 800),
        ["foot_snow"] = static () => March(2600, 900),
        ["foot_swamp"] = static () => March(700, 300),
    };

    private static Wave Blow(float pitch, float fade) => new Wave(.5f, (int)pitch)
        .Tone(pitch, .8f, fade, glideTo: pitch * .5f, attack: .001f)
        .Tone(pitch * 2.8f, .45f, .03f, glideTo: pitch * 1.6f, attack: .001f);

    // A whole party's steps, which go round.
    private static ShortSound March(float from, float to) =>
        new Wave(.62f, (int)from).Rush(from, to, .6f, .012f, .03f).Rush(from * .9f, to, .35f, .012f, .03f, .13f)
            .Rush(from, to * .9f, .55f, .012f, .03f, .31f)
            .Rush(from * 1.1f, to, .3f, .012f, .03f, .46f).Tone(85, .25f, .025f).Tone(80, .25f, .025f, .31f).Finish(.25f);
}
