/*
 * Describes a wire class in values that can be compared, which lets an incremental generator skip
 * classes that didn't change. Reading fills a WireClass with its fields and problems. Records
 * compare member by member, so Sequence and Place stand in for arrays and locations, which would
 * compare by reference or hold on to a syntax tree.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;

namespace Halvex.Generators.Wire
{
    /// <summary>What the generator knows of one property, in plain texts so that unchanged classes are not written again.</summary>
    internal sealed record Field(string Name, string Modifiers, string Type, string Form, string? Initial, bool Secret)
    {
        /// <summary>
        /// A property Health gets the store name health_.
        /// </summary>
        public string Store => char.ToLowerInvariant(Name[0]) + Name.Substring(1) + "_";
    }

    /// <summary>
    /// Place takes part in the comparison too, so a class that moves within its file counts as
    /// changed.
    /// </summary>
    internal sealed record WireClass(
        string Namespace, string Name, string Base, bool DirectlyBelowCell, bool IsMessage, int TypeId, bool IsLocal,
        Sequence<Field> Fields, Sequence<Problem> Problems, Place Place)
    {
        public string FullName => Namespace.Length == 0 ? Name : Namespace + "." + Name;
    }

    internal sealed record Problem(string Id, string Subject, string Detail, Place Place);

    /// <summary>A source position that compares by value, unlike a Location.</summary>
    internal sealed record Place(string File, TextSpan Span, LinePositionSpan Lines)
    {
        public static Place Of(Location location) =>
            new(location.SourceTree?.FilePath ?? "", location.SourceSpan, location.GetLineSpan().Span);

        /// <summary>
        /// An empty path marks a location without source, which Of made from a missing tree.
        /// </summary>
        public Location ToLocation() => File.Length == 0 ? Location.None : Location.Create(File, Span, Lines);
    }

    /// <summary>A list that compares by its items.</summary>
    internal sealed class Sequence<T>(IEnumerable<T> items) : IEquatable<Sequence<T>>
    {
        /// <summary>
        /// The copy runs a lazy query once and keeps later changes to the source list out.
        /// </summary>
        public T[] Items { get; } = items.ToArray();

        public bool Equals(Sequence<T>? other) => other != null && Items.SequenceEqual(other.Items);

        public override bool Equals(object? obj) => Equals(obj as Sequence<T>);

        /// <summary>
        /// Depends on the order of the items, as Equals does, and takes a null item as 0.
        /// </summary>
        public override int GetHashCode() => Items.Aggregate(17, (code, item) => code * 33 ^ (item?.GetHashCode() ?? 0));
    }
}

namespace System.Runtime.CompilerServices
{
    /// <summary>
    /// The compiler looks for this type by name when it builds init setters, and records have them.
    /// Older target frameworks don't bring it.
    /// </summary>
    internal static class IsExternalInit;
}
