using System.Numerics;
using Art;

namespace Host.Desktop.Effects;

internal enum Start : byte { Point, Disc, Ring, Ball, Column }

/// <summary>A particle at one moment, seen from the effect's own place.</summary>
/// <param name="Share">How much of its life has passed.</param>
internal readonly record struct Particle(Vector3 At, Vector3 Way, float Size, float Turn, Color Colour, float Share);

/// <summary>
/// One kind of particle of an effect; see content/effects.txt for the meaning of each value. Where a
/// particle is follows from its number and the time alone, so nothing has to be kept or stepped.
/// </summary>
internal sealed class Emitter
{
    // How far to the side things begin that fall out of the sky, as a share of their height.
    private const float Aslant = .45f;

    // Seconds below which a particle doesn't fade in.
    private const float Sudden = .5f;

    // Particles that last for fewer seconds than the first appear within the second, and are whole for longer.
    private const float Short = 3, Appears = .06f;

    public string Image = "";
    public float Rate, Delay, At, Out, Rise, Fall, Trails, Add, Turn, Spin, Radius, Lands, Bows, Opacity = 1, Tall = 1, Calms = 1;
    public int Burst, Jagged;
    public (float Low, float High) Life = (1, 1);
    public (float First, float Last) Size = (1, 1);
    public (Color First, Color Last) Colour = (Color.White, Color.White);
    public Start Start;
    public bool Lies, Along, Travels, Spans, Front, Over, Behind, Hovers, Sided, Shy, Own;

    /// <summary>The pictures of its moments, if it has several.</summary>
    public string[] Images = [];

    public bool IsOneOfMany => Images.Length > 0;

    /// <summary>What bursts is fast at first.</summary>
    public string ImageAt(float share) => Images[Math.Min((int)(MathF.Sqrt(share) * Images.Length), Images.Length - 1)];

    /// <summary>What is left of its strength once it has been noticed.</summary>
    public float Calm(float age) => Calms == 1 ? 1 : float.Lerp(1, Calms, Curve.Smooth(.3f, .7f, age));

    /// <summary>How many there are during an effect of this length.</summary>
    public int Count(float length) => Burst > 0 ? Burst : Math.Clamp((int)(Rate * length), 1, 400);

    /// <summary>False while the particle doesn't exist.</summary>
    /// <param name="target">Where the effect leads, seen from its place.</param>
    public bool TryGet(int number, int seed, float time, float length, bool loops, Vector3 target, out Particle particle)
    {
        particle = default;
        float Chance(int kind) => Noise.Hash(seed * 101 + number, kind, 7);
        float birth = Delay + (Burst > 0 ? 0 : number / Rate), room = length - Delay;
        float life = MathF.Min(float.Lerp(Life.Low, Life.High, Chance(0)), room);
        bool isFalling = Lands > 0 && Burst > 0;
        if (isFalling) life = Lands;
        else if (Lands > 0 && birth > Lands) return false;
        float age = time - birth;
        if (loops && age < 0) age += length;
        if (!loops && birth + life > length + .001f || life <= 0 || age < 0 || age > life) return false;

        float share = age / life, angle = Chance(1) * MathF.Tau, reach = MathF.Sqrt(Chance(2)) * Radius;
        var (sin, cos) = MathF.SinCos(angle);
        var outwards = new Vector3(sin, 0, cos);
        var from = Start switch
        {
            Start.Disc => outwards * reach,
            Start.Ring => outwards * Radius,
            Start.Ball => Vector3.Normalize(outwards + new Vector3(0, Chance(3) * 1.6f - .6f, 0)) * reach,
            Start.Column => outwards * (Radius * .3f) + new Vector3(0, Chance(3) * Radius * 3, 0),
            _ => default,
        };
        if (Out > 0 && Start is Start.Point or Start.Ball) outwards = Vector3.Normalize(outwards + new Vector3(0, Chance(4) * 1.4f - .5f, 0));
        // Air slows everything down a little.
        float way = age * (1 - .35f * share), pace = .7f + .6f * Chance(5);
        var at = from + new Vector3(0, At, 0) + outwards * (Out * way * pace) + new Vector3(0, Rise * way * pace - Fall * age * age / 2, 0);
        var heading = outwards * Out + new Vector3(0, Rise - Fall * age, 0);
        if (Trails != 0 && target != default)
        {
            heading = Vector3.Normalize(target);
            at -= heading * (Trails * age);
        }
        if (Lands > 0)
        {
            // What falls comes down aslant, and faster towards the ground.
            float fallen = (isFalling ? time : birth) / Lands;
            fallen *= (1 + fallen) / 2;
            at += new Vector3(Aslant * (1 - fallen), -fallen, 0) * At;
        }
        if (Travels)
        {
            at += target * Math.Clamp((Burst > 0 ? time : birth) / length, 0, 1);
            heading = target;
        }
        bool stays = loops && life >= room;
        // What strikes is there with the blow.
        bool isSudden = Burst > 0 && life < Sudden;
        var (whole, fades) = Burst > 0 && life < Short ? (MathF.Min(.12f, Appears / life), .72f) : (.12f, .6f);
        float opacity = stays ? 1 : (isSudden ? 1 : Curve.Smooth(0, whole, share)) * (isFalling ? 1 : Curve.Smooth(1, fades, share));
        float size = float.Lerp(Size.First, Size.Last, share) * (Burst == 1 ? 1 : .75f + .5f * Chance(6));
        float turn = (Chance(7) * 2 - 1) * Turn + Spin * age;
        var colour = Color.Lerp(Colour.First, Colour.Last, share);
        particle = new(at, heading, size, turn * Angles.Degree, colour with { A = Opacity * opacity }, share);
        return true;
    }
}
