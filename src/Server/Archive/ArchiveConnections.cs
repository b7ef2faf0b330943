namespace Server.Archive;

/// <summary>Which device each user is connected with; there is one at a time.</summary>
[Service]
public sealed class ArchiveConnections
{
    private readonly Dictionary<long, ArchiveConnection> _byUser = [];

    /// <summary>
    /// Takes the place of the user's earlier connection, which is sent out. False when that is another device's and the newcomer
    /// does not insist.
    /// </summary>
    public bool TryEnter(ArchiveConnection newcomer, bool force)
    {
        lock (_byUser)
        {
            var earlier = _byUser.GetValueOrDefault(newcomer.UserId);
            if (!force && earlier is not null && earlier.DeviceId != newcomer.DeviceId)
            {
                return false;
            }

            _byUser[newcomer.UserId] = newcomer;
            earlier?.SendOut();
            return true;
        }
    }

    public void Leave(ArchiveConnection connection)
    {
        lock (_byUser)
        {
            if (_byUser.GetValueOrDefault(connection.UserId) == connection)
            {
                _byUser.Remove(connection.UserId);
            }
        }
    }
}
