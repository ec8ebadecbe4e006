/*
 * Lets an object offer its Icon, or null without one.
 */
namespace Qel;

public interface IIcon
{
    Icon? Icon { get; }
}
