namespace Art.Sounds;

/// <summary>Many quiet, dull echoes. Different spreads for left and right make a wide room.</summary>
internal sealed class Reverb
{
    private static readonly int[] combTimes = [1116, 1188, 1277, 1356, 1422, 1491], smearTimes = [556, 441, 225];
    private readonly Line[] combs, smears;
    private readonly float length;

    /// <param name="length">Up to 1: how long the room rings.</param>
    public Reverb(int rate, float length, int spread)
    {
        this.length = length;
        combs = Array.ConvertAll(combTimes, t => new Line((t + spread) * rate / 44100));
        smears = Array.ConvertAll(smearTimes, t => new Line((t + spread) * rate / 44100));
    }

    /// <summary>Replaces the sound by its echo. The room remembers what it heard in earlier calls.</summary>
    public void Run(Span<float> samples)
    {
        foreach (ref float sample in samples)
        {
            float input = sample * .15f, sum = 0;
            foreach (Line comb in combs) sum += comb.Echo(input, length);
            foreach (Line smear in smears) sum = smear.Smear(sum);
            sample = sum;
        }
    }

    private sealed class Line(int length)
    {
        private readonly float[] buffer = new float[length];
        private int at;
        private float dull;

        public float Echo(float input, float feedback)
        {
            float output = buffer[at];
            dull = output * .65f + dull * .35f;
            Write(input + dull * feedback);
            return output;
        }

        public float Smear(float input)
        {
            float output = buffer[at];
            Write(input + output * .5f);
            return output - input;
        }

        private void Write(float value)
        {
            buffer[at] = value;
            if (++at == buffer.Length) at = 0;
        }
    }
}
