/*
 * Builds, signs and sends the HTTP messages for the publisher's services. Send wraps a record in
 * an envelope with session and retry details, then passes the text to SendRaw, which adds the
 * headers. The signature covers exactly the text used as the body, so the text must not change
 * after signing.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Engine;
using Newtonsoft.Json;

namespace Game.Integration;

/// <summary>Sends publisher requests, signed with the game's secret key.</summary>
internal static class PublisherRequests
{
    /// <summary>Wraps the payload in the envelope that every endpoint except "open" expects.</summary>
    public static WebResponse Send(HttpMethod method, string address, string record, float timeout = 0, OmbreluxRequest? request = null)
    {
        // Without a queued request both flags are false. With one, a statusCode of 500 sets
        // is_fail, while 0 does not.
        var envelope = new OmbreluxData
        {
            data = record,
            current_session_id = OmbreluxCore.Instance?.GetCurrentSession().start_time ?? 0,
            is_offline = request?.isOffline ?? false,
            is_fail = request?.statusCode > 0,
        };
        return SendRaw(method, address, JsonConvert.SerializeObject(envelope), timeout, request?.tryCount ?? 0);
    }

    public static WebResponse SendRaw(HttpMethod method, string address, string text, float timeout = 0, int tryCount = 0)
    {
        var settings = ServiceSettings.Current;
        var message = new HttpRequestMessage(method, address) { Content = new StringContent(text, Encoding.UTF8, "application/json") };
        message.Headers.Add("X-Game-Id", settings.GameId);
        message.Headers.Add("X-Signature", Sign(text, settings.SecretKey));
        message.Headers.Add("X-Try-Count", tryCount.ToString(CultureInfo.InvariantCulture));
        return Web.Send(message, timeout);
    }

    /// <summary>
    /// HMAC-SHA256 over the UTF-8 bytes, written as 64 lowercase hex digits.
    /// </summary>
    public static string Sign(string text, string secretKey) =>
        Convert.ToHexStringLower(HMACSHA256.HashData(Encoding.UTF8.GetBytes(secretKey), Encoding.UTF8.GetBytes(text)));
}
