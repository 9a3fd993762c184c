/*
 * Lets DataReader treat fields and properties alike: each constructor sets one of the two
 * references, and Get and Set go by whether the field is there.
 */
using System.Reflection;

namespace Zelk.Engine;

/// <summary>A field or property that data files may set.</summary>
sealed class DataMember
{
    readonly FieldInfo? field;
    readonly PropertyInfo? property;

    public DataMember(FieldInfo field) => (this.field, Name, Type) = (field, field.Name, field.FieldType);

    public DataMember(PropertyInfo property) => (this.property, Name, Type) = (property, property.Name, property.PropertyType);

    public string Name { get; }

    public Type Type { get; }

    /// <summary>
    /// A property that cannot be read gives null, which readers take as no old value.
    /// </summary>
    public object? Get(object owner) => field is not null ? field.GetValue(owner) : property!.CanRead ? property.GetValue(owner) : null;

    public void Set(object owner, object? value)
    {
        if (field is not null)
            field.SetValue(owner, value);
        else
            property!.SetValue(owner, value);
    }
}
