/*
 * Turns the symbol of a marked class into a WireClass. Read checks the base class, collects the
 * partial properties in source order and asks FormOf how each type travels. What is wrong goes
 * into a list of problems instead of ending the work, so one pass can find several. FormOf calls
 * itself for the items of a list. Descends and IsFramework recognize the framework's classes by
 * name and namespace.
 */
using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Halvex.Generators.Wire
{
    /// <summary>Reads a declared wire class into the model.</summary>
    internal static class Reading
    {
        /// <summary>
        /// The question mark of nullable references must be kept, because both halves of a partial
        /// property have to agree on their type.
        /// </summary>
        static readonly SymbolDisplayFormat typeNames = SymbolDisplayFormat.FullyQualifiedFormat
            .AddMiscellaneousOptions(SymbolDisplayMiscellaneousOptions.IncludeNullableReferenceTypeModifier);

        public static WireClass Read(GeneratorAttributeSyntaxContext context, bool isMessage)
        {
            var type = (INamedTypeSymbol)context.TargetSymbol;
            var attribute = context.Attributes[0];
            // The id stays 0 for a class that isn't a message, and for a message whose attribute
            // has no whole number as its first argument.
            int id = isMessage && attribute.ConstructorArguments.Length > 0 && attribute.ConstructorArguments[0].Value is int value ? value : 0;
            bool local = attribute.NamedArguments.Any(argument => argument.Key == "Local" && argument.Value.Value is true);
            var problems = new List<Problem>();
            var fields = new List<Field>();

            // Starts at the base type, so the class can't satisfy the test by its own name.
            if (!Descends(type.BaseType, isMessage ? "Event" : "Cell"))
                problems.Add(new Problem("HVX004", type.Name, isMessage ? "Event" : "Cell", Place.Of(type.Locations[0])));

            // Ordinary properties are left out: a partial definition is what generated code can
            // complete.
            var properties = type.GetMembers().OfType<IPropertySymbol>().Where(property => property.IsPartialDefinition)
                .Select(property => (Symbol: property, Syntax: (PropertyDeclarationSyntax)property.DeclaringSyntaxReferences[0].GetSyntax()))
                .ToList();
            // Each syntax parent is one declaration of the class. Positions in different files
            // can't be compared, so properties spread over two declarations would have no
            // dependable order in the sorting below.
            if (properties.Select(property => property.Syntax.Parent).Distinct().Count() > 1)
                problems.Add(new Problem("HVX003", type.Name, "", Place.Of(type.Locations[0])));

            // Sorted by position in the source, so swapping two properties in the class swaps them
            // in Fields.
            foreach (var (symbol, syntax) in properties.OrderBy(property => property.Syntax.SpanStart))
            {
                string? form = FormOf(symbol.Type, local);
                // The two tests exclude each other, so a type without a form isn't also blamed for
                // a missing question mark. Strings are exempt from the second test.
                if (form == null)
                    problems.Add(new Problem("HVX001", symbol.Name, symbol.Type.ToDisplayString(), Place.Of(syntax.Type.GetLocation())));
                else if (symbol.Type.IsReferenceType && symbol.Type.SpecialType != SpecialType.System_String && symbol.Type.NullableAnnotation != NullableAnnotation.Annotated)
                    problems.Add(new Problem("HVX005", symbol.Name, symbol.Type.ToDisplayString(), Place.Of(syntax.Type.GetLocation())));
                var initial = symbol.GetAttributes().FirstOrDefault(a => a.AttributeClass?.Name == "InitialAttribute");
                // The field is added even after a problem, with an empty form, so Fields has an
                // entry for each partial property. The initial value is C# source, or null without
                // the attribute.
                fields.Add(new Field(symbol.Name, syntax.Modifiers.ToString(), symbol.Type.ToDisplayString(typeNames), form ?? "",
                    initial?.ConstructorArguments[0].ToCSharpString(), symbol.GetAttributes().Any(a => a.AttributeClass?.Name == "SecretAttribute")));
            }

            // IsFramework looks at the direct base alone, while the check above accepts an
            // ancestor at any depth.
            return new WireClass(
                type.ContainingNamespace.IsGlobalNamespace ? "" : type.ContainingNamespace.ToDisplayString(), type.Name,
                type.BaseType!.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat), IsFramework(type.BaseType, "Cell"),
                isMessage, id, local, new Sequence<Field>(fields), new Sequence<Problem>(problems), Place.Of(type.Locations[0]));
        }

        /// <summary>The struct that knows how a value of this type travels, or null when it has no wire form.</summary>
        static string? FormOf(ITypeSymbol type, bool local)
        {
            const string ns = "global::Halvex.";
            // There is no default branch: arrays, lists and classes fall through to the tests
            // below. An enumeration or an int? matches none of them and ends as null.
            switch (type.SpecialType)
            {
                case SpecialType.System_Boolean: return ns + "BooleanForm";
                case SpecialType.System_Byte: return ns + "ByteForm";
                case SpecialType.System_SByte: return ns + "SByteForm";
                case SpecialType.System_Int16: return ns + "Int16Form";
                case SpecialType.System_Int32: return ns + "Int32Form";
                case SpecialType.System_Int64: return ns + "Int64Form";
                case SpecialType.System_Single: return ns + "SingleForm";
                case SpecialType.System_Double: return ns + "DoubleForm";
                case SpecialType.System_String: return ns + "TextForm";
                case SpecialType.System_DateTime: return ns + "DateTimeForm";
                case SpecialType.System_Object: return local ? ns + "ObjectForm" : null;
            }
            // Rank 1 leaves out byte[,]. Other arrays aren't named types, so the next test gives
            // them null.
            if (type is IArrayTypeSymbol { ElementType.SpecialType: SpecialType.System_Byte, Rank: 1 })
                return ns + "BytesForm";
            if (type is not INamedTypeSymbol named)
                return null;
            if (named.Name == "List" && named.TypeArguments.Length == 1 && named.ContainingNamespace.ToDisplayString() == "System.Collections.Generic")
            {
                var item = named.TypeArguments[0];
                // Passes false whatever the caller had, so List<object> has no form even in a
                // local class. List<List<int>> works by recursion, with the form of the inner list
                // as the second type argument of the outer one.
                string? form = FormOf(item, false);
                return form == null ? null : $"{ns}ListForm<{item.WithNullableAnnotation(NullableAnnotation.None).ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat)}, {form}>";
            }
            string name = named.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat);
            // An Event needs no attribute to be carried inside another class, whereas a Cell needs
            // RecordAttribute.
            if (Descends(named, "Event"))
                return $"{ns}EventForm<{name}>";
            return Descends(named, "Cell") && named.GetAttributes().Any(a => a.AttributeClass?.Name == "RecordAttribute") ? $"{ns}RecordForm<{name}>" : null;
        }

        static bool Descends(INamedTypeSymbol? type, string ancestor)
        {
            // The type itself counts as its own descendant, so a property declared as plain Event
            // gets a form.
            for (; type != null; type = type.BaseType)
                if (IsFramework(type, ancestor))
                    return true;
            return false;
        }

        /// <summary>
        /// The whole namespace is compared, so a class of the same name in a nested namespace
        /// doesn't match.
        /// </summary>
        static bool IsFramework(INamedTypeSymbol? type, string name) =>
            type != null && type.Name == name && type.ContainingNamespace.ToDisplayString() == "Halvex";
    }
}
