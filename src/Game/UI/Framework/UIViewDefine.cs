using System.Reflection;

namespace Game.UI;

/// <summary>Finds every view class by its name, and holds the one object of each that has been used.</summary>
public sealed class UIViewDefine : IDisposable
{
    private static readonly Dictionary<string, Type> GameViews =
        AssemblyIndex.ClassesBelow(typeof(UIBaseView)).ToDictionary(type => type.Name);

    private readonly Dictionary<string, Type> _classes = new(GameViews);
    private readonly Dictionary<string, UIBaseView> _views = [];

    public IEnumerable<string> Names => _classes.Keys;

    public IReadOnlyDictionary<string, UIBaseView> CreatedUIViewsDict() => _views;

    /// <summary>Makes a view class from outside the game's assembly known.</summary>
    public void Register<T>() where T : UIBaseView, new() => _classes[typeof(T).Name] = typeof(T);

    public bool Exists(string name) => _classes.ContainsKey(name);

    /// <summary>The view of a name if it has been made; it makes none.</summary>
    public UIBaseView? Find(string name) => _views.GetValueOrDefault(name);

    /// <summary>A new object of a view class, apart from the one that is kept here; null when there is no such class.</summary>
    public UIBaseView? Create(string name) => _classes.TryGetValue(name, out var type) ? (UIBaseView?)Activator.CreateInstance(type) : null;

    public UIBaseView? GetView(string name)
    {
        if (Find(name) is { } view)
        {
            return view;
        }

        if (!_classes.TryGetValue(name, out var type))
        {
            DebugLog.Error($" >>>> UIView {name} -> [{name}] 不存在 请检查 UIConfig | UIViewDefine.Exception");
            return null;
        }

        view = _views[name] = (UIBaseView)Activator.CreateInstance(type)!;
        view.Construct();
        return view;
    }

    /// <summary>Makes the views that have work to do before they are first opened; all others cost nothing until then.</summary>
    public void ConstructAllUIView()
    {
        foreach (var (name, type) in _classes)
        {
            var hook = type.GetMethod(UIBaseView.ConstructHook, BindingFlags.Instance | BindingFlags.NonPublic);
            if (hook?.DeclaringType != typeof(UIBaseView))
            {
                GetView(name);
            }
        }
    }

    /// <summary>Destroys one view with its panel and its subscriptions; the next use makes a new one.</summary>
    public void Drop(string name)
    {
        if (_views.Remove(name, out var view))
        {
            view.DestroyPanel();
        }
    }

    public void Dispose() => _views.Keys.ToList().ForEach(Drop);
}
