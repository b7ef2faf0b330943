/*
 * Turns the command line into one ServerOptions, builds the backend from it and the web host on
 * top of that, then serves until shutdown is requested. A relative database path counts from the
 * working directory, while the packed files are looked for from the program's own folder.
 */
using Microsoft.AspNetCore.Hosting;
using Microsoft.Extensions.Configuration;
using Microsoft.Extensions.Hosting;
using Server.Archive;
using Server.Http;

namespace Server;

/// <summary>The server on its own, for several players: <c>--urls</c>, <c>--database</c>, <c>--content</c>, <c>--files</c>.</summary>
internal static class ServerProgram
{
    private static async Task Main(string[] args)
    {
        var settings = new ConfigurationBuilder().AddCommandLine(args).Build();
        var options = new ServerOptions
        {
            DatabasePath = Path.GetFullPath(settings["database"] ?? "server.db"),
            SigningSecrets = SigningSecrets.All,
            IsShared = true,
            ContentFolder = settings["content"],
            BuiltInFiles = settings["files"] ?? PackedFilesOfThisBuild(),
        };
        // Declared before the host, so it is disposed after it and outlives the requests that use
        // it.
        using var backend = new Backend(options);
        await using var app = KestrelHost.Build(backend, builder => builder.WebHost.UseUrls(settings["urls"] ?? "http://127.0.0.1:5080"));
        await app.StartAsync();
        // Read only after the start, when Urls holds the addresses really bound, such as the port
        // chosen for port 0.
        Console.WriteLine($"Serving {options.DatabasePath} on {string.Join(", ", app.Urls)}");
        Console.WriteLine($"The setting archive.publicKey of its clients: {backend.Get<ArchiveKey>().PublicKey}");
        await app.WaitForShutdownAsync();
    }

    // Beside a published program, or in the build output of a checkout.
    private static string? PackedFilesOfThisBuild() => new[] { "content/streaming", "../../../content/streaming" }
        .Select(relative => Path.GetFullPath(relative, AppContext.BaseDirectory))
        .FirstOrDefault(Directory.Exists);
}
