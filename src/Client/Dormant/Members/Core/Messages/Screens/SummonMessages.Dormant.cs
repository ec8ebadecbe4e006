/*
 * Adds a time scale to the gacha message, one on each axis at first; TimerScale reads and writes
 * the same field.
 */
using System.Numerics;

namespace QelNotify;

public partial class GachaNotify
{
    public Vector3 timeScale = Vector3.One;
    public Vector3 TimerScale { get => timeScale; set => timeScale = value; }
}
