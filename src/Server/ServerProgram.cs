using Microsoft.AspNetCore.Hosting;
using Microsoft.Extensions.Configuration;
using Microsoft.Extensions.Hosting;
using Server.Http;

namespace Server;

/// <summary>The server on its own, for several players: <c>--urls</c>, <c>--database</c>, <c>--content</c>, <c>--server.secret</c>.</summary>
internal static class ServerProgram
{
    private static async Task<int> Main(string[] args)
    {
        var settings = new ConfigurationBuilder()
            .AddJsonFile(Path.Combine(AppContext.BaseDirectory, "settings.json"), optional: true)
            .AddCommandLine(args)
            .Build();
        var options = new ServerOptions
        {
            DatabasePath = Path.GetFullPath(settings["database"] ?? "server.db"),
            SigningSecrets = [.. new[] { settings["server.secret"], settings["server.testSecret"] }.OfType<string>().Where(s => s != "")],
            ContentFolder = settings["content"],
        };
        if (options.SigningSecrets.Count == 0)
        {
            Console.Error.WriteLine("No signing secret is set: put \"server.secret\" into settings.json or pass --server.secret.");
            return 1;
        }

        using var backend = new Backend(options);
        await using var app = KestrelHost.Build(backend, builder => builder.WebHost.UseUrls(settings["urls"] ?? "http://127.0.0.1:5080"));
        await app.StartAsync();
        Console.WriteLine($"Serving {options.DatabasePath} on {string.Join(", ", app.Urls)}");
        await app.WaitForShutdownAsync();
        return 0;
    }
}
