using Server.Accounts;

namespace Server.Archive;

/// <summary>Decides whose archive a request may touch.</summary>
[Service]
public sealed class ArchiveGate(ServerOptions options, Sessions sessions)
{
    /// <summary>Whether the signature fits the values. Every client can make it, for any user.</summary>
    public bool IsSigned(string sign, params IEnumerable<string> values) =>
        Secrets.AreEqual(sign, ArchiveService.Sign(values.Append(options.ArchiveToken)));

    /// <summary>The user whose login has proved this signature, once; null when none has.</summary>
    public long? UserOf(string id, string sign, string proof) =>
        sessions.Find(id) is { } session
        && SessionProof.TryVerify(proof, session.Token, ArchiveService.ProofName, sign, out var sequence)
        && session.TryUse(sequence)
            ? session.UserId
            : null;
}
