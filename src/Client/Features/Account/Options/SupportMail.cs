/*
 * Builds a mailto link whose body already names the player, the versions and the device, and
 * leaves the time, the question and the screenshot for the writer. User.instance has to exist when
 * Address is read.
 */
using DesignConfig;
using Qel.Logics;

/// <summary>A mail to the support that says already who writes, and on what device.</summary>
internal static class SupportMail
{
    private const string Subject = "[バグレポート]エラー情報提供およびお問い合わせ";

    public static string Address
    {
        get
        {
            string body = $"""
                1.プレイヤーID : {User.instance.AccountID}
                2.騎士団名 : {User.instance.Nickname}
                3.OSのバージョン : {Environment.OSVersion.VersionString}
                4.アプリのバージョン : {VersionConfig.FullVersion}
                5.端末種類 : {Environment.MachineName} / {Host.Hardware.Kind}
                6.不具合発生日時 : 
                7.お問い合わせ内容 : 
                ※できるだけ詳細にご記載ください

                8.上記内容が分かるスクリーンショット


                """;
            // Escaped because line breaks, spaces or an "&" in the text would break the link.
            return $"mailto:{EditionConfig.Config.supportMail}?subject={Uri.EscapeDataString(Subject)}&body={Uri.EscapeDataString(body)}";
        }
    }
}
