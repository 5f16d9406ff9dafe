using System.Net.Http;
using System.Net.Http.Headers;
using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Zyrel;

/// <summary>Asks a service whether a name and a number belong together, and whether that person is grown up.</summary>
/// <remarks>The service's address and credential come from the player's system. Without them nobody is asked for a name.</remarks>
public static partial class IDAuthHelper
{
    public const string path = "/idenAuthentication";

    private static readonly JsonSerializerOptions form = new() { IncludeFields = true };

    public delegate void IDAuthCallback(IDAuthResponseData reply);

    internal static string host { get; set; } = Environment.GetEnvironmentVariable("ZYREL_IDENTITY_SERVICE") ?? "";
    internal static string appcode { get; set; } = Environment.GetEnvironmentVariable("ZYREL_IDENTITY_CODE") ?? "";
    internal static TimeSpan Patience { get; set; } = TimeSpan.FromSeconds(30);

    /// <summary>Whether there is a service, to be reached without anybody reading along.</summary>
    public static bool IsOffered =>
        Credential.IsMatch(appcode) && Uri.TryCreate(host, UriKind.Absolute, out var address)
        && (address.Scheme == Uri.UriSchemeHttps || (address.Scheme == Uri.UriSchemeHttp && address.IsLoopback));

    [GeneratedRegex(@"\A[0-9A-Fa-f]{32}\z")]
    private static partial Regex Credential { get; }

    public static string GetIDAuthReqString(string name, string id) => $"idNo={id}&name={name}";

    public static HttpRequestMessage CreateIDAuthWebRequest(string name, string id)
    {
        var request = new HttpRequestMessage(HttpMethod.Post, host.TrimEnd('/') + path) { Content = new ByteArrayContent(Encoding.UTF8.GetBytes(GetIDAuthReqString(name, id))) };
        request.Headers.Authorization = new("APPCODE", appcode);
        request.Content.Headers.ContentType = MediaTypeHeaderValue.Parse("application/x-www-form-urlencoded; charset=UTF-8");
        return request;
    }

    /// <summary>Whoever has passed last time passes again without being asked. The answer comes on the main thread.</summary>
    public static bool PostIDAuth(string name, string id, IDAuthCallback? callback)
    {
        var asked = GetIDAuthReqString(name, id);
        if (ZData.Common.CheckCachedAuth(asked))
        {
            callback?.Invoke(IDAuthResponseData.CachedSuccess);
            return true;
        }
        Background.Run(() => Ask(name, id), reply =>
        {
            if (reply is { IsSuccess: true, IsAdult: true }) ZData.Common.RecordCachedAuth(asked);
            callback?.Invoke(reply);
        });
        return true;
    }

    /// <summary>Neither what was sent nor what came back is ever logged, nor where it went.</summary>
    private static IDAuthResponseData Ask(string name, string id)
    {
        try
        {
            // Nobody may send the name on to another address. Within this computer it travels unencrypted, and so through no proxy.
            using var client = new HttpClient(new SocketsHttpHandler { AllowAutoRedirect = false, UseProxy = !new Uri(host).IsLoopback }) { Timeout = Patience, MaxResponseContentBufferSize = 1 << 16 };
            using var request = CreateIDAuthWebRequest(name, id);
            using var reply = client.Send(request);
            if (!reply.IsSuccessStatusCode) return Fail($"status {(int)reply.StatusCode}");
            using var body = reply.Content.ReadAsStream();
            return JsonSerializer.Deserialize<IDAuthResponseData>(body, form);
        }
        catch (HttpRequestException error)
        {
            return Fail($"{error.HttpRequestError}");
        }
        catch (Exception error) when (error is OperationCanceledException or IOException or JsonException)
        {
            return Fail(error.GetType().Name);
        }
    }

    private static IDAuthResponseData Fail(string reason)
    {
        Log.Warning($"IDAuth RequestError: {reason}");
        return IDAuthResponseData.Null;
    }
}
