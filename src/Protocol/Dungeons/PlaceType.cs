/*
 * Names the values of Placement.PlaceType; an unset byte reads as None.
 */
using Halvex;

namespace Qel.Shared;

[Constants]
public static partial class PlaceType
{
    public const byte None = 0;
    public const byte Mission = 1;
}
