namespace Game.Tests;

/// <summary>An analytics service that keeps what it is sent. Install it before the game starts.</summary>
public sealed class AnalyticsRecorder(Action<SentEvent>? onSent = null) : ProductAnalytics
{
    private IReadOnlyDictionary<string, object?> _superProperties = new Dictionary<string, object?>();

    public List<SentEvent> Events { get; } = [];

    public void Install() => OutsideServices.Instance.ProductAnalytics = this;

    public override void SetSuperProperties(IReadOnlyDictionary<string, object?> properties) => _superProperties = properties;

    public override void Track(string name, IReadOnlyDictionary<string, object?> parameters)
    {
        Events.Add(new SentEvent(name, new(parameters), new(_superProperties)));
        onSent?.Invoke(Events[^1]);
    }
}
