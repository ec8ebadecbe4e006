/*
 * Holds what the table generator needs of a column as pieces of C# source. One constructor takes
 * them ready-made, as TextSource does; the other works them out from a property symbol.
 */
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Qel.Generators.Tables
{
    /// <summary>A column as its property declares it.</summary>
    sealed class Column
    {
        public string Name { get; }
        public string Type { get; }

        /// <summary>The name that the readers give the type, or null when no column can have it.</summary>
        public string? Reader { get; }
        public string Default { get; }

        /// <summary>
        /// The value is source code, not the value itself, so a string must bring its own quotes.
        /// </summary>
        public Column(string name, string type, string reader, string value) => (Name, Type, Reader, Default) = (name, type, reader, value);

        public Column(IPropertySymbol property)
        {
            Name = property.Name;
            Type = property.Type.ToDisplayString();
            // Types outside this list, such as long or an enumeration, get null.
            Reader = property.Type.SpecialType switch
            {
                SpecialType.System_SByte => "SByte",
                SpecialType.System_Int16 => "Int16",
                SpecialType.System_Int32 => "Int32",
                SpecialType.System_Single => "Single",
                SpecialType.System_Double => "Double",
                SpecialType.System_Boolean => "Boolean",
                SpecialType.System_String => "String",
                _ => null
            };
            var given = property.GetAttributes().FirstOrDefault(a => a.AttributeClass?.Name == "DefaultAttribute");
            // ToCSharpString keeps quotes and escapes. Without the attribute a string column gets
            // an empty literal rather than null, and other types get the word default.
            Default = given != null ? given.ConstructorArguments[0].ToCSharpString() : Type == "string" ? "\"\"" : "default";
        }
    }
}
