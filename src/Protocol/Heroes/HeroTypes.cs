/*
 * Numbers the hero types from 1, so 0 matches none of them.
 */
using Halvex;

namespace Qel.Shared;

[Constants]
public static partial class HeroType
{
    public const int Defence = 1;
    public const int Physical = 2;
    public const int Magic = 3;
    public const int Support = 4;
    public const int Almighty = 5;
}
