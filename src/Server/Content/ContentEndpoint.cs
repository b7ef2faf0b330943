/*
 * Answers content requests by splitting the path behind the content prefix into segments and
 * looking them up in two steps. A file in the operator's folder wins; otherwise BuiltIn matches
 * the number and names of the segments. A null from either step means "not here", and when both
 * give it the request ends as 404. The content type is settled last, from the extension of the
 * requested path.
 */
using System.Net;
using Server.Http;

namespace Server.Content;

/// <summary>
/// The content server: the files that an operator put into the content folder and, where there are none, a version file
/// that says "up to date", the game's own packed files and the built-in announcement and pages.
/// </summary>
[Service]
public sealed class ContentEndpoint(ServerOptions options)
{
    public ServerReply Handle(ServerRequest request)
    {
        var segments = request.Path[Routes.Content.Length..].Split('/');
        // This must come before the segments are joined to a folder: a leading dot is refused, and
        // so are ".." and the empty segment of a doubled slash.
        if (!segments.All(IsPlainName))
        {
            throw new RefusedException("The address is not a content path.");
        }

        var reply = Read(options.ContentFolder, segments)
            ?? BuiltIn(segments)
            ?? throw new RefusedException("There is no such file.", HttpStatusCode.NotFound);
        return Path.GetExtension(request.Path) switch
        {
            ".html" => reply with { ContentType = "text/html; charset=utf-8" },
            ".css" => reply with { ContentType = "text/css; charset=utf-8" },
            _ => reply,
        };
    }

    /// <summary>
    /// Without a folder or a file the result is null, which lets the caller go on to its next
    /// source. Files are read anew for each request, so a replaced one is served at once.
    /// </summary>
    private static ServerReply? Read(string? folder, string[] segments) =>
        folder is not null && Path.Combine([folder, .. segments]) is var path && File.Exists(path)
            ? ServerReply.Bytes(File.ReadAllBytes(path))
            : null;

    private static bool IsPlainName(string segment) =>
        segment.Length > 0 && segment[0] != '.' && segment.All(letter => char.IsLetterOrDigit(letter) || letter is '.' or '_' or '-');

    private static object UpToDate(string version) => new
    {
        code = 0,
        message = "",
        data = new
        {
            app = new { is_up = false, ver = version, force = false, review = false },
            resources = new { is_up = false, ver = version + ".0" },
        },
    };

    /// <summary>
    /// The name must be that of a resource in this assembly, since a missing one gives a null
    /// stream and fails here.
    /// </summary>
    private static ServerReply Embedded(string name)
    {
        using var resource = typeof(ContentEndpoint).Assembly.GetManifestResourceStream(name)!;
        var bytes = new byte[resource.Length];
        resource.ReadExactly(bytes);
        return ServerReply.Bytes(bytes);
    }

    // Paths run channel / client version / platform / ...
    private ServerReply? BuiltIn(string[] segments) => segments switch
    {
        [_, var version, _, "version"] => ServerReply.Json(UpToDate(version)),
        [_, _, _, "notice.ab"] => Embedded("notice.txt"),
        ["privacy.html" or "terms.html" or "update.html" or "page.css"] => Embedded(segments[0]),
        [_, var version, _, _, "resources_version.json"] => ServerReply.Json(new { clientVersion = version, resourcesVersion = 0 }),
        [_, _, _, _, "StreammingFiles", .. var file] => Read(options.BuiltInFiles, file),
        _ => null,
    };
}
