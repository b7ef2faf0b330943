using System.Globalization;
using com.archive.pb;

namespace Game.Save;

/// <summary>The requests that await their replies. Each is taken out once, by its reply or by its failure, on any thread.</summary>
internal sealed class SentRequests
{
    private readonly Lock _gate = new();
    private readonly Dictionary<string, SentRequest> _requests = [];
    private long _lastId;
    private long _failCount;
    private bool _isClosed;

    /// <summary>The message to send for a request, still without its rows; null when nothing can be sent any more.</summary>
    public Request? Add(SentRequest request)
    {
        lock (_gate)
        {
            if (_isClosed)
            {
                return null;
            }

            // The id is the time in milliseconds or, when that is taken, the next number.
            _lastId = Math.Max(_lastId + 1, Time.Clock.GetUtcNow().ToUnixTimeMilliseconds());
            var id = _lastId.ToString(CultureInfo.InvariantCulture);
            _requests.Add(id, request);
            SendState.SendingData = true;
            return new Request { id = id, failCount = _failCount };
        }
    }

    /// <summary>Takes out the request that a reply belongs to, and counts the changes that failed in a row.</summary>
    public SentRequest? Take(Response response)
    {
        lock (_gate)
        {
            _requests.Remove(response.id, out var request);
            SendState.SendingData = _requests.Count > 0;
            if (response.type != OperateType.READ)
            {
                _failCount = response.code == Response.Success ? 0 : _failCount + 1;
                KwdArchiveLogger.Log($"===={_failCount}");
            }

            return request;
        }
    }

    /// <summary>Fails requests without a reply. What they carried stays in the log and is sent again.</summary>
    public void End(Predicate<SentRequest> which, ArchiveFail archiveFail, string errorMsg)
    {
        List<SentRequest> ended = [];
        lock (_gate)
        {
            foreach (var (id, request) in _requests)
            {
                if (which(request))
                {
                    _requests.Remove(id);
                    ended.Add(request);
                }
            }

            SendState.SendingData = _requests.Count > 0;
        }

        ended.ForEach(request => request.Fail(archiveFail, errorMsg));
    }

    /// <summary>Refuses every further request.</summary>
    public void Close()
    {
        lock (_gate)
        {
            _isClosed = true;
        }
    }
}
