using System.Reflection;

namespace Game.Config;

/// <summary>
/// Makes records of one type from the rows of one table. A positional record takes a column for each parameter; any other class
/// takes one for each member that carries <see cref="FieldAttribute"/>.
/// </summary>
internal sealed class RowMapper
{
    private readonly TableDatas.Table _table;
    private readonly ConstructorInfo _constructor;
    private readonly ParameterInfo[] _parameters;
    private readonly MemberInfo[] _members;

    public RowMapper(Type type, TableDatas.Table table)
    {
        _table = table;
        _constructor = type.GetConstructors().MinBy(constructor => constructor.GetParameters().Length)
            ?? throw new InvalidOperationException($"{type.Name} needs a public constructor to be read from a table.");
        _parameters = _constructor.GetParameters();
        _members =
            [.. type.GetMembers().Where(member => member.IsDefined(typeof(FieldAttribute))).OrderBy(member => member.MetadataToken)];
        Bindings = [.. _parameters.Select(Bind), .. _members.Select(Bind)];
    }

    /// <summary>The constructor's parameters, then the marked members, each in the order of declaration.</summary>
    public ColumnBinding[] Bindings { get; }

    /// <summary>Maps a row; a cell that does not convert raises an error that names table, row and member.</summary>
    public object Map(int row)
    {
        var arguments = new object?[_parameters.Length];
        for (var i = 0; i < arguments.Length; i++)
        {
            arguments[i] = Read(Bindings[i], row) ?? (_parameters[i].HasDefaultValue ? _parameters[i].DefaultValue : null);
        }

        var record = _constructor.Invoke(arguments);
        for (var i = 0; i < _members.Length; i++)
        {
            if (Read(Bindings[arguments.Length + i], row) is { } value)
            {
                (_members[i] as FieldInfo)?.SetValue(record, value);
                (_members[i] as PropertyInfo)?.SetValue(record, value);
            }
        }

        return record;
    }

    private object? Read(ColumnBinding binding, int row)
    {
        try
        {
            return binding.Read(row);
        }
        catch (FormatException error)
        {
            var member = $"{_constructor.DeclaringType!.Name}.{binding.Member}";
            throw new FormatException($" >>>> TableDatas.OrganizedTable Table[{_table.Name}] Row[{row}] --> {member} 失败: {error.Message}");
        }
    }

    private ColumnBinding Bind(ParameterInfo parameter) =>
        new(_table, parameter.Name!, parameter.ParameterType, parameter.GetCustomAttribute<FieldAttribute>());

    private ColumnBinding Bind(MemberInfo member)
    {
        var type = member is FieldInfo field ? field.FieldType : ((PropertyInfo)member).PropertyType;
        return new ColumnBinding(_table, member.Name, type, member.GetCustomAttribute<FieldAttribute>());
    }
}
