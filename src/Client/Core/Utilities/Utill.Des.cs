using System.Security.Cryptography;
using System.Text;

public static partial class Utill
{
    /// <summary>A light cipher for texts that old services still read. Not for secrets.</summary>
    public static class Des
    {
        /// <summary>Eight ASCII characters. The program sets it before it talks to such a service; without one nothing is
        /// enciphered.</summary>
        public static string password { get; set; } = "";

        public static string Encode(string text) => Encode(password, text);
        public static string Decode(string text) => Decode(password, text);

        /// <summary>Empty when the password can't be used.</summary>
        public static string Encode(string password, string text) =>
            Try(password, (des, key) => Convert.ToBase64String(des.EncryptCbc(Encoding.UTF8.GetBytes(text), key)));

        /// <summary>Empty when the text wasn't enciphered with that password.</summary>
        public static string Decode(string password, string text) =>
            Try(password, (des, key) => Encoding.UTF8.GetString(des.DecryptCbc(Convert.FromBase64String(text), key)));

        private static string Try(string password, Func<DES, byte[], string> work)
        {
            try
            {
                byte[] key = Encoding.ASCII.GetBytes(password);
                using var des = DES.Create();
                des.Key = key;
                return work(des, key);
            }
            catch (Exception e) when (e is CryptographicException or ArgumentException or FormatException) { return ""; }
        }
    }
}
