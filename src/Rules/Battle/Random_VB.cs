namespace Qel.Shared;

/// <summary>A small generator whose numbers follow from its seed alone, so that a battle can be repeated.</summary>
public class Random_VB
{
    public Random_VB() => ResetSeed();

    public Random_VB(double seed) => ResetSeed(seed);

    public int Seed { get; set; }

    public float value => VBNext(1);

    public void ResetSeed()
    {
        var now = DateTime.Now;
        float seconds = (now.Hour * 60 + now.Minute) * 60 + now.Second + now.Millisecond / 1000f;
        Mix(BitConverter.SingleToInt32Bits(seconds));
    }

    public void ResetSeed(double num) => Mix((int)(BitConverter.DoubleToInt64Bits(num) >> 32));

    /// <summary>The next number from 0 up to 1; 0 repeats the last one, a negative number seeds first.</summary>
    public float VBNext(float num)
    {
        if (num != 0)
        {
            long seed = Seed;
            if (num < 0)
            {
                uint bits = BitConverter.SingleToUInt32Bits(num);
                seed = (bits + (bits >> 24)) & 0xFFFFFF;
            }
            Seed = (int)((seed * 1140671485 + 12820163) & 0xFFFFFF);
        }
        return Seed / 16777220f;
    }

    public float Range(float max) => VBNext(1) * max;
    public float Range(float min, float max) => (max - min) * VBNext(1) + min;
    public int Range(int max) => (int)(VBNext(1) * max);
    public int Range(int min, int max) => (int)(VBNext(1) * (max - min) + min);
    public bool BOOL() => VBNext(1) > 0.5f;

    private void Mix(int b) => Seed = (Seed & unchecked((int)0xFF0000FF)) | (((b & 0xFFFF) ^ (b >> 16)) << 8);
}
