global using static Zelk.Engine.Absence;
