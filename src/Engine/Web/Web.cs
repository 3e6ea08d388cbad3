namespace Engine;

public static class Web
{
    /// <summary>Sends a request. It completes exactly once, and waiting for it never throws.</summary>
    /// <param name="timeout">In seconds; 0 means no timeout.</param>
    public static WebResponse Send(HttpRequestMessage request, float timeout = 0) => Host.Current.WebClient.Send(request, timeout);
}
