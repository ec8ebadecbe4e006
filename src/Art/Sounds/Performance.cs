namespace Art.Sounds;

/// <summary>
/// A piece as it is played, a stretch at a time, for as long as somebody listens. After its end it goes on where its introduction
/// ends.
/// </summary>
public sealed class Performance
{
    // Loudness and bend of a note change in steps of two milliseconds.
    private const int Step = 64;
    private const float Volume = .4f, Echo = .5f, Lead = 1.5f;

    private readonly Song song;
    private readonly List<Tone> sounding = [];
    private readonly Reverb leftRoom = new(Music.Rate, .80f, 0), rightRoom = new(Music.Rate, .80f, 23);
    private readonly float[] left = new float[Step], right = new float[Step], leftEcho = new float[Step], rightEcho = new float[Step];
    private readonly float secondsPerBeat;
    private double seconds;
    private int next, number;

    /// <param name="from">Seconds since the beginning. What was played shortly before is still heard, but not at the very
    /// beginning.</param>
    internal Performance(Song song, double from)
    {
        (this.song, secondsPerBeat) = (song, 60 / song.Tempo);
        seconds = Math.Max(0, from - Lead);
        while (next < song.Notes.Count && song.Notes[next].Start * secondsPerBeat < seconds) next++;
        while (seconds < from) PlayStep();
    }

    /// <summary>Fills pairs of left and right.</summary>
    public void Play(Span<short> samples)
    {
        for (int done = 0; done < samples.Length; done += 2 * Step)
        {
            PlayStep();
            for (int i = 0; i < Step && done + 2 * i < samples.Length; i++)
            {
                samples[done + 2 * i] = Rounded(left[i]);
                samples[done + 2 * i + 1] = Rounded(right[i]);
            }
        }
    }

    private void PlayStep()
    {
        for (; next < song.Notes.Count && song.Notes[next].Start * secondsPerBeat <= seconds; next++)
            sounding.Add(new Tone(song.Notes[next], secondsPerBeat, ++number));
        Array.Clear(left);
        Array.Clear(right);
        for (int i = sounding.Count - 1; i >= 0; i--)
            if (!sounding[i].Play(left, right)) sounding.RemoveAt(i);
        left.CopyTo(leftEcho, 0);
        right.CopyTo(rightEcho, 0);
        leftRoom.Run(leftEcho);
        rightRoom.Run(rightEcho);
        float volume = Volume * song.Level;
        for (int i = 0; i < Step; i++)
        {
            left[i] = (left[i] + leftEcho[i] * Echo) * volume;
            right[i] = (right[i] + rightEcho[i] * Echo) * volume;
        }
        seconds += Step / (double)Music.Rate;
        if (next < song.Notes.Count || seconds < song.Beats * secondsPerBeat) return;
        seconds -= (song.Beats - song.LoopStart) * (double)secondsPerBeat;
        for (next = 0; song.Notes[next].Start < song.LoopStart;) next++;
    }

    /// <summary>The loudest moments are pressed together instead of cut off.</summary>
    private static short Rounded(float sample)
    {
        const float Soft = .6f, Room = .35f;
        float over = MathF.Abs(sample) - Soft;
        return (short)(short.MaxValue * (over <= 0 ? sample : MathF.CopySign(Soft + Room * MathF.Tanh(over / Room), sample)));
    }

    /// <summary>A note that is heard now.</summary>
    private sealed class Tone
    {
        private readonly Note note;
        private readonly Instrument? instrument;
        private readonly float[]? stroke;
        private readonly float held, pitch, level;
        private readonly float[] phases;
        private float t, before, air;
        private int at, wait;

        public Tone(Note note, float secondsPerBeat, int number)
        {
            this.note = note;
            held = note.Length * secondsPerBeat * .96f;
            // Nobody plays like a clock.
            level = note.Level * (.9f + .2f * Noise.Hash(number, 4));
            wait = (int)(.008f * Music.Rate / Step * Noise.Hash(number, 3));
            if (Drums.Has(note.Instrument)) stroke = Drums.Stroke(note.Instrument);
            else instrument = Instrument.Named(note.Instrument);
            pitch = 440 * MathF.Pow(2, note.Key / 12f);
            phases = new float[instrument?.Players ?? 0];
            for (int player = 0; player < phases.Length; player++) phases[player] = player * .37f;
        }

        /// <summary>Adds the next step, and says whether there is more.</summary>
        public bool Play(float[] left, float[] right)
        {
            if (wait-- > 0) return true;
            return stroke != null ? Strike(left, right, stroke) : Sing(left, right, instrument!);
        }

        private bool Strike(float[] left, float[] right, float[] stroke)
        {
            int count = Math.Min(Step, stroke.Length - at);
            float toLeft = level * MathF.Sqrt((1 - note.Pan) / 2), toRight = level * MathF.Sqrt((1 + note.Pan) / 2);
            for (int i = 0; i < count; i++)
            {
                left[i] += stroke[at + i] * toLeft;
                right[i] += stroke[at + i] * toRight;
            }
            return (at += count) < stroke.Length;
        }

        private bool Sing(float[] left, float[] right, Instrument instrument)
        {
            float after = instrument.Loudness(t + Step / (float)Music.Rate, held, note.Key), bright = MathF.Exp(-t / instrument.Mellowing);
            float bend = instrument.Vibrato * MathF.Sin(t * 32 + note.Key) * Curve.Saturate(t * 3 - .5f), louder = (after - before) / Step;
            for (int player = 0; player < phases.Length; player++)
            {
                float aside = phases.Length == 1 ? 0 : player / (phases.Length - 1f) * 2 - 1;
                float pan = Math.Clamp(note.Pan + aside * .25f, -1, 1), share = level / phases.Length;
                float step = pitch * (1 + aside * instrument.Spread + bend) / Music.Rate, phase = phases[player], loud = before;
                float toLeft = share * MathF.Sqrt((1 - pan) / 2), toRight = share * MathF.Sqrt((1 + pan) / 2);
                for (int i = 0; i < Step; i++)
                {
                    if ((phase += step) >= 1) phase--;
                    float mellow = instrument.Mellow.At(phase), sample = mellow + (instrument.Bright.At(phase) - mellow) * bright;
                    if (instrument.Breath > 0) sample += instrument.Breath * (air += .25f * (Noise.Hash(at + i, 9) * 2 - 1 - air));
                    sample *= loud += louder;
                    left[i] += sample * toLeft;
                    right[i] += sample * toRight;
                }
                phases[player] = phase;
            }
            (at, t, before) = (at + Step, t + Step / (float)Music.Rate, after);
            return t < held || after > 0;
        }
    }
}
