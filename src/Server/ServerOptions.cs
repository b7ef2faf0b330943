using Server.Accounts;
using Server.Http;

namespace Server;

/// <summary>Everything that differs between one running server and another.</summary>
public sealed record ServerOptions
{
    /// <summary>A database that lives only as long as its server.</summary>
    public const string InMemory = ":memory:";

    /// <summary>The SQLite file, created with its folder when it is missing.</summary>
    public required string DatabasePath { get; init; }

    /// <summary>A request signed with any one of these is accepted.</summary>
    public required IReadOnlyList<string> SigningSecrets { get; init; }

    /// <summary>Signs the requests to the archive service.</summary>
    public string ArchiveToken { get; init; } = AppSettings.Find("archive.token") ?? "";

    /// <summary>Files here are served under /QV/, ahead of the built-in version file and announcement.</summary>
    public string? ContentFolder { get; init; }

    /// <summary>The game's packed downloadable files, served as resources version 0 of every client version.</summary>
    public string? BuiltInFiles { get; init; }

    /// <summary>Whether strangers play here, of whom none may stall the server or fill it: see <see cref="FairShares"/>.</summary>
    public bool IsShared { get; init; }

    public int RobotSeed { get; init; } = 1;

    /// <summary>Lets the luck of fights and draws repeat from run to run.</summary>
    public int? LuckSeed { get; init; }

    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>Checks platform sign-ins; without one only guests get in.</summary>
    public IIdentityVerifier? IdentityVerifier { get; init; }

    /// <summary>Receives the server's own failures, never a client's mistakes.</summary>
    public Action<string> LogError { get; init; } = static message => Console.Error.WriteLine(message);
}
