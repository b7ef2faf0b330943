namespace Game.Roles;

/// <summary>A button into a feature of the heroes. While that is locked, it says when it opens.</summary>
public sealed class FeatureButton : Button
{
    private FeatureButtonComponents Parts => field ??= FeatureButtonComponents.Bind(this);

    public void Show(RoleFeature feature)
    {
        Key = feature.NameKey;
        this.RestsFor(feature.IsOpen ? null : TableDatas.GetSystemUnlockTipsKey(feature.SystemId));
        Parts.Lock.Active = Parts.Unlock.Active = !feature.IsOpen;
        Parts.Unlock.Key = TableDatas.GetSystemUnlockTipsKey1(feature.SystemId);
        Parts.Dot.Watch(feature.GetPoint);
    }
}
