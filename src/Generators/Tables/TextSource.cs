/*
 * Writes the source for the texts of one language: a row class for each kind, then a class that
 * passes their tables to LanguageTexts. For "KOR", Tables gives the names from StringLevel_KOR to
 * StringLogin_KOR, and Write uses them for both parts.
 */
using System.Linq;
using System.Text;

namespace Qel.Generators.Tables
{
    /// <summary>The tables of one language's texts, and the class that joins them.</summary>
    static class TextSource
    {
        /// <summary>
        /// Must keep the order of the LanguageTexts constructor. Its parameters share one type, so
        /// a wrong order would compile and mix up the kinds.
        /// </summary>
        static readonly string[] kinds = { "Level", "Mission", "System", "Login" };

        public static string[] Tables(string language) => kinds.Select(kind => "String" + kind + "_" + language).ToArray();

        public static string Write(string set, string language)
        {
            // Invariant, so that the culture of the building machine can't change the name: "CHI"
            // gives Text_chi.
            string words = "Text_" + language.ToLowerInvariant();
            var text = new StringBuilder();
            foreach (string table in Tables(language))
            {
                text.Append(RowSource.Write(table, new[] { new Column("Index", "int", "Int32", "default"), new Column(words, "string", "String", "\"" + table + " has no String\"") }));
                text.Append($"public partial class {table} : global::IStringRow\n{{\n");
                text.Append($"    public partial int Index {{ get; set; }}\n    public partial string {words} {{ get; set; }}\n    string global::IStringRow.Text => {words};\n}}\n");
            }
            string parts = string.Join(", ", Tables(language).Select(table => $"global::TextKind.Of({table}.table_, {table}.defaultValue_)"));
            return text.Append($"partial class {set}() : global::LanguageTexts({parts});\n").ToString();
        }
    }
}
