using System.Buffers.Binary;
using System.Net.Sockets;

namespace Game.Core;

// The optional fallback on a public time server (SNTP, RFC 4330).
public sealed partial class ServerTimeManager
{
    private const int SntpPort = 123;
    private const int SntpPacketSize = 48;
    private const byte SntpClientRequest = 0x1B;
    private const int SntpTransmitTimeOffset = 40;
    private const long SecondsFrom1900To1970 = 2_208_988_800;

    private static readonly TimeSpan SntpTimeout = TimeSpan.FromSeconds(5);

    /// <summary>Asks a time server once. The clock is left alone when that fails, or when the game server has spoken.</summary>
    public async Task GetNetworkTimeSync(string ntpServer, int port = SntpPort)
    {
        var packet = new byte[SntpPacketSize];
        packet[0] = SntpClientRequest;
        using var timeout = new CancellationTokenSource(SntpTimeout);
        using var socket = new Socket(SocketType.Dgram, ProtocolType.Udp);
        try
        {
            await socket.ConnectAsync(ntpServer, port, timeout.Token).ConfigureAwait(false);
            await socket.SendAsync(packet, timeout.Token).ConfigureAwait(false);
            if (await socket.ReceiveAsync(packet, timeout.Token).ConfigureAwait(false) == SntpPacketSize)
            {
                SetServerTime_Ntp(BinaryPrimitives.ReadUInt32BigEndian(packet.AsSpan(SntpTransmitTimeOffset)) - SecondsFrom1900To1970);
            }
        }
        catch (Exception error) when (error is SocketException or OperationCanceledException)
        {
            Log.Warning($"Time server {ntpServer} did not answer: {error.Message}");
        }
    }
}
