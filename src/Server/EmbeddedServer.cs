using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Server.Accounts;
using Server.Archive;
using Server.Http;
using Server.Storage;

namespace Server;

/// <summary>
/// The server inside another program, on a free loopback port. The port is open as soon as this is constructed and the rest
/// starts in the background, so early requests wait in the socket's queue and the caller waits for nothing.
/// </summary>
public sealed class EmbeddedServer : IDisposable
{
    private static readonly TimeSpan StopPatience = TimeSpan.FromSeconds(2);

    private readonly Socket _socket = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
    private readonly Task _starting;
    private Backend? _backend;
    private Database? _database;
    private WebApplication? _app;

    public EmbeddedServer(ServerOptions options)
    {
        _socket.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        _socket.Listen();
        Address = $"http://{_socket.LocalEndPoint}";
        _starting = Task.Run(() => Start(options));
    }

    /// <summary>Scheme, host and port, without a trailing slash.</summary>
    public string Address { get; }

    /// <summary>Whether it could not start, because its folder cannot be read or written.</summary>
    public bool HasFailed { get; private set; }

    /// <summary>What a client of the archive needs besides the address; waits for the server to have started.</summary>
    public string ArchivePublicKey()
    {
        _starting.Wait();
        return _backend?.Get<ArchiveKey>().PublicKey ?? "";
    }

    /// <summary>The id of the guest who plays here, for the program that has lost it; waits for the server to have started.</summary>
    public string? NewestGuest()
    {
        _starting.Wait();
        return HasFailed ? null : _backend?.Get<AccountStore>().NewestGuest();
    }

    /// <summary>Lets requests in progress finish, then closes the port and leaves a spare copy of the database.</summary>
    public void Dispose()
    {
        _starting.Wait();
        if (_app is not null)
        {
            _app.StopAsync(StopPatience).Wait();
            _app.DisposeAsync().AsTask().Wait();
            _app = null;
            DatabaseBackup.Write(_database!, _backend!.Get<ServerOptions>());
        }

        _backend?.Dispose();
        _socket.Dispose();
    }

    private async Task Start(ServerOptions options)
    {
        try
        {
            DatabaseBackup.Restore(options);
            _backend = new Backend(options);
            _database = _backend.Get<Database>();
            _database.Execute("PRAGMA user_version = 1"); // a write, which fails now if nothing could be saved later
            _app = KestrelHost.Build(_backend, builder =>
            {
                builder.WebHost.UseUrls(Address).UseSockets(sockets => sockets.CreateBoundListenSocket = _ => _socket);
                builder.Services.AddSingleton<IHostLifetime, GuestLifetime>();
            });
            await _app.StartAsync();
        }
        catch (Exception error)
        {
            HasFailed = true;
            options.LogError($"The local server could not start: {error}");
            _socket.Dispose();
        }
    }

    // The default lifetime would take Ctrl+C and SIGTERM away from the program that hosts the server.
    private sealed class GuestLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
