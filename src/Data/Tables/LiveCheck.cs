/*
 * Names the three release states that shop rows store as numbers.
 */
namespace Qel.Shared;

public enum LiveCheck
{
    Test = 0, Live = 1, Close = 2, Max = 3, Count = 3
}
