/*
 * Creates the disassembly filter together with its repository object; the field can't be
 * reassigned afterwards.
 */
namespace Qel.Repositories;

public partial class Filter
{
    public readonly HeroFilter heroDisassembleFilter_ = new();
}
