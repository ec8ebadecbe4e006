using Host;

namespace Qel;

/// <summary>
/// Marks that one part of the game leaves for another: the static side holds the named flags and
/// counters, an object of a derived class is a mark with data of its own.
/// </summary>
public partial class Flag
{
    private static readonly bool[] flags = new bool[50];
    private static readonly int[] adders = new int[5];

    static Flag() => World.OnReset(ResetAll);

    public static bool At(eFlag flag) => flags[(int)flag];
    public static int At(eAdder adder) => adders[(int)adder];

    public static bool IsOn(eFlag flag) => At(flag);
    public static bool IsOn(eAdder adder) => At(adder) > 0;

    public static void On(eFlag flag) => flags[(int)flag] = true;
    public static int On(eAdder adder) => ++adders[(int)adder];

    public static void Off(eFlag flag) => flags[(int)flag] = false;
    public static int Off(eAdder adder) => --adders[(int)adder];

    public static void Reset(eFlag flag) => flags[(int)flag] = false;
    public static void Reset(eAdder adder) => adders[(int)adder] = 0;

    public static void ResetAll()
    {
        Array.Clear(flags);
        Array.Clear(adders);
    }

    public int state { get; set; }

    public virtual bool IsAdder => false;

    public virtual int On() => state = IsAdder ? state + 1 : 1;
    public virtual int Off() => state = IsAdder ? state - 1 : 0;
    public virtual void Reset() => state = 0;
    public virtual void Save() { }
    public virtual void Load() { }

    public bool IsOn() => state > 0;
}
