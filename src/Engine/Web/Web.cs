namespace Engine;

public static class Web
{
    /// <summary>Send a request. It has exactly one outcome; waiting for it never throws.</summary>
    /// <param name="timeout">In seconds; 0 waits for ever.</param>
    public static Answer Send(HttpRequestMessage request, float timeout = 0) => Host.Current.WebClient.Send(request, timeout);
}
